/**
 * One country a line: two-letter and three-letter code, dialling code, Chinese name and English name. The names are
 * written out because phones cannot tell them.
 */
export const COUNTRY_TABLE = `
AF AFG 93 阿富汗 Afghanistan
AX ALA 358 奥兰群岛 Åland Islands
AL ALB 355 阿尔巴尼亚 Albania
DZ DZA 213 阿尔及利亚 Algeria
AS ASM 1 美属萨摩亚 American Samoa
AD AND 376 安道尔 Andorra
AO AGO 244 安哥拉 Angola
AI AIA 1 安圭拉 Anguilla
AG ATG 1 安提瓜和巴布达 Antigua & Barbuda
AR ARG 54 阿根廷 Argentina
AM ARM 374 亚美尼亚 Armenia
AW ABW 297 阿鲁巴 Aruba
AU AUS 61 澳大利亚 Australia
AT AUT 43 奥地利 Austria
AZ AZE 994 阿塞拜疆 Azerbaijan
BS BHS 1 巴哈马 Bahamas
BH BHR 973 巴林 Bahrain
BD BGD 880 孟加拉国 Bangladesh
BB BRB 1 巴巴多斯 Barbados
BY BLR 375 白俄罗斯 Belarus
BE BEL 32 比利时 Belgium
BZ BLZ 501 伯利兹 Belize
BJ BEN 229 贝宁 Benin
BM BMU 1 百慕大 Bermuda
BT BTN 975 不丹 Bhutan
BO BOL 591 玻利维亚 Bolivia
BA BIH 387 波斯尼亚和黑塞哥维那 Bosnia & Herzegovina
BW BWA 267 博茨瓦纳 Botswana
BR BRA 55 巴西 Brazil
IO IOT 246 英属印度洋领地 British Indian Ocean Territory
VG VGB 1 英属维尔京群岛 British Virgin Islands
BN BRN 673 文莱 Brunei
BG BGR 359 保加利亚 Bulgaria
BF BFA 226 布基纳法索 Burkina Faso
BI BDI 257 布隆迪 Burundi
KH KHM 855 柬埔寨 Cambodia
CM CMR 237 喀麦隆 Cameroon
CA CAN 1 加拿大 Canada
CV CPV 238 佛得角 Cape Verde
BQ BES 599 荷属加勒比区 Caribbean Netherlands
KY CYM 1 开曼群岛 Cayman Islands
CF CAF 236 中非共和国 Central African Republic
TD TCD 235 乍得 Chad
CL CHL 56 智利 Chile
CN CHN 86 中国 China
CX CXR 61 圣诞岛 Christmas Island
CC CCK 61 科科斯（基林）群岛 Cocos Islands
CO COL 57 哥伦比亚 Colombia
KM COM 269 科摩罗 Comoros
CG COG 242 刚果（布） Congo - Brazzaville
CD COD 243 刚果（金） Congo - Kinshasa
CK COK 682 库克群岛 Cook Islands
CR CRI 506 哥斯达黎加 Costa Rica
CI CIV 225 科特迪瓦 Côte d’Ivoire
HR HRV 385 克罗地亚 Croatia
CU CUB 53 古巴 Cuba
CW CUW 599 库拉索 Curaçao
CY CYP 357 塞浦路斯 Cyprus
CZ CZE 420 捷克 Czechia
DK DNK 45 丹麦 Denmark
DJ DJI 253 吉布提 Djibouti
DM DMA 1 多米尼克 Dominica
DO DOM 1 多米尼加共和国 Dominican Republic
EC ECU 593 厄瓜多尔 Ecuador
EG EGY 20 埃及 Egypt
SV SLV 503 萨尔瓦多 El Salvador
GQ GNQ 240 赤道几内亚 Equatorial Guinea
ER ERI 291 厄立特里亚 Eritrea
EE EST 372 爱沙尼亚 Estonia
SZ SWZ 268 斯威士兰 Eswatini
ET ETH 251 埃塞俄比亚 Ethiopia
FK FLK 500 福克兰群岛 Falkland Islands
FO FRO 298 法罗群岛 Faroe Islands
FJ FJI 679 斐济 Fiji
FI FIN 358 芬兰 Finland
FR FRA 33 法国 France
GF GUF 594 法属圭亚那 French Guiana
PF PYF 689 法属波利尼西亚 French Polynesia
GA GAB 241 加蓬 Gabon
GM GMB 220 冈比亚 Gambia
GE GEO 995 格鲁吉亚 Georgia
DE DEU 49 德国 Germany
GH GHA 233 加纳 Ghana
GI GIB 350 直布罗陀 Gibraltar
GR GRC 30 希腊 Greece
GL GRL 299 格陵兰 Greenland
GD GRD 1 格林纳达 Grenada
GP GLP 590 瓜德罗普 Guadeloupe
GU GUM 1 关岛 Guam
GT GTM 502 危地马拉 Guatemala
GG GGY 44 根西岛 Guernsey
GN GIN 224 几内亚 Guinea
GW GNB 245 几内亚比绍 Guinea-Bissau
GY GUY 592 圭亚那 Guyana
HT HTI 509 海地 Haiti
HN HND 504 洪都拉斯 Honduras
HK HKG 852 中国香港 Hong Kong
HU HUN 36 匈牙利 Hungary
IS ISL 354 冰岛 Iceland
IN IND 91 印度 India
ID IDN 62 印度尼西亚 Indonesia
IR IRN 98 伊朗 Iran
IQ IRQ 964 伊拉克 Iraq
IE IRL 353 爱尔兰 Ireland
IM IMN 44 马恩岛 Isle of Man
IL ISR 972 以色列 Israel
IT ITA 39 意大利 Italy
JM JAM 1 牙买加 Jamaica
JP JPN 81 日本 Japan
JE JEY 44 泽西岛 Jersey
JO JOR 962 约旦 Jordan
KZ KAZ 7 哈萨克斯坦 Kazakhstan
KE KEN 254 肯尼亚 Kenya
KI KIR 686 基里巴斯 Kiribati
XK XKX 383 科索沃 Kosovo
KW KWT 965 科威特 Kuwait
KG KGZ 996 吉尔吉斯斯坦 Kyrgyzstan
LA LAO 856 老挝 Laos
LV LVA 371 拉脱维亚 Latvia
LB LBN 961 黎巴嫩 Lebanon
LS LSO 266 莱索托 Lesotho
LR LBR 231 利比里亚 Liberia
LY LBY 218 利比亚 Libya
LI LIE 423 列支敦士登 Liechtenstein
LT LTU 370 立陶宛 Lithuania
LU LUX 352 卢森堡 Luxembourg
MO MAC 853 中国澳门 Macao
MG MDG 261 马达加斯加 Madagascar
MW MWI 265 马拉维 Malawi
MY MYS 60 马来西亚 Malaysia
MV MDV 960 马尔代夫 Maldives
ML MLI 223 马里 Mali
MT MLT 356 马耳他 Malta
MH MHL 692 马绍尔群岛 Marshall Islands
MQ MTQ 596 马提尼克 Martinique
MR MRT 222 毛里塔尼亚 Mauritania
MU MUS 230 毛里求斯 Mauritius
YT MYT 262 马约特 Mayotte
MX MEX 52 墨西哥 Mexico
FM FSM 691 密克罗尼西亚 Micronesia
MD MDA 373 摩尔多瓦 Moldova
MC MCO 377 摩纳哥 Monaco
MN MNG 976 蒙古 Mongolia
ME MNE 382 黑山 Montenegro
MS MSR 1 蒙特塞拉特 Montserrat
MA MAR 212 摩洛哥 Morocco
MZ MOZ 258 莫桑比克 Mozambique
MM MMR 95 缅甸 Myanmar
NA NAM 264 纳米比亚 Namibia
NR NRU 674 瑙鲁 Nauru
NP NPL 977 尼泊尔 Nepal
NL NLD 31 荷兰 Netherlands
NC NCL 687 新喀里多尼亚 New Caledonia
NZ NZL 64 新西兰 New Zealand
NI NIC 505 尼加拉瓜 Nicaragua
NE NER 227 尼日尔 Niger
NG NGA 234 尼日利亚 Nigeria
NU NIU 683 纽埃 Niue
NF NFK 672 诺福克岛 Norfolk Island
KP PRK 850 朝鲜 North Korea
MK MKD 389 北马其顿 North Macedonia
MP MNP 1 北马里亚纳群岛 Northern Mariana Islands
NO NOR 47 挪威 Norway
OM OMN 968 阿曼 Oman
PK PAK 92 巴基斯坦 Pakistan
PW PLW 680 帕劳 Palau
PS PSE 970 巴勒斯坦领土 Palestinian Territories
PA PAN 507 巴拿马 Panama
PG PNG 675 巴布亚新几内亚 Papua New Guinea
PY PRY 595 巴拉圭 Paraguay
PE PER 51 秘鲁 Peru
PH PHL 63 菲律宾 Philippines
PL POL 48 波兰 Poland
PT PRT 351 葡萄牙 Portugal
PR PRI 1 波多黎各 Puerto Rico
QA QAT 974 卡塔尔 Qatar
RE REU 262 留尼汪 Réunion
RO ROU 40 罗马尼亚 Romania
RU RUS 7 俄罗斯 Russia
RW RWA 250 卢旺达 Rwanda
WS WSM 685 萨摩亚 Samoa
SM SMR 378 圣马力诺 San Marino
ST STP 239 圣多美和普林西比 São Tomé & Príncipe
SA SAU 966 沙特阿拉伯 Saudi Arabia
SN SEN 221 塞内加尔 Senegal
RS SRB 381 塞尔维亚 Serbia
SC SYC 248 塞舌尔 Seychelles
SL SLE 232 塞拉利昂 Sierra Leone
SG SGP 65 新加坡 Singapore
SX SXM 1 荷属圣马丁 Sint Maarten
SK SVK 421 斯洛伐克 Slovakia
SI SVN 386 斯洛文尼亚 Slovenia
SB SLB 677 所罗门群岛 Solomon Islands
SO SOM 252 索马里 Somalia
ZA ZAF 27 南非 South Africa
KR KOR 82 韩国 South Korea
SS SSD 211 南苏丹 South Sudan
ES ESP 34 西班牙 Spain
LK LKA 94 斯里兰卡 Sri Lanka
BL BLM 590 圣巴泰勒米 St. Barthélemy
SH SHN 290 圣赫勒拿 St. Helena
KN KNA 1 圣基茨和尼维斯 St. Kitts & Nevis
LC LCA 1 圣卢西亚 St. Lucia
MF MAF 590 法属圣马丁 St. Martin
PM SPM 508 圣皮埃尔和密克隆群岛 St. Pierre & Miquelon
VC VCT 1 圣文森特和格林纳丁斯 St. Vincent & Grenadines
SD SDN 249 苏丹 Sudan
SR SUR 597 苏里南 Suriname
SJ SJM 47 斯瓦尔巴和扬马延 Svalbard & Jan Mayen
SE SWE 46 瑞典 Sweden
CH CHE 41 瑞士 Switzerland
SY SYR 963 叙利亚 Syria
TW TWN 886 台湾 Taiwan
TJ TJK 992 塔吉克斯坦 Tajikistan
TZ TZA 255 坦桑尼亚 Tanzania
TH THA 66 泰国 Thailand
TL TLS 670 东帝汶 Timor-Leste
TG TGO 228 多哥 Togo
TK TKL 690 托克劳 Tokelau
TO TON 676 汤加 Tonga
TT TTO 1 特立尼达和多巴哥 Trinidad & Tobago
TN TUN 216 突尼斯 Tunisia
TR TUR 90 土耳其 Türkiye
TM TKM 993 土库曼斯坦 Turkmenistan
TC TCA 1 特克斯和凯科斯群岛 Turks & Caicos Islands
TV TUV 688 图瓦卢 Tuvalu
VI VIR 1 美属维尔京群岛 U.S. Virgin Islands
UG UGA 256 乌干达 Uganda
UA UKR 380 乌克兰 Ukraine
AE ARE 971 阿拉伯联合酋长国 United Arab Emirates
GB GBR 44 英国 United Kingdom
US USA 1 美国 United States
UY URY 598 乌拉圭 Uruguay
UZ UZB 998 乌兹别克斯坦 Uzbekistan
VU VUT 678 瓦努阿图 Vanuatu
VA VAT 39 梵蒂冈 Vatican City
VE VEN 58 委内瑞拉 Venezuela
VN VNM 84 越南 Vietnam
WF WLF 681 瓦利斯和富图纳 Wallis & Futuna
EH ESH 212 西撒哈拉 Western Sahara
YE YEM 967 也门 Yemen
ZM ZMB 260 赞比亚 Zambia
ZW ZWE 263 津巴布韦 Zimbabwe
`
