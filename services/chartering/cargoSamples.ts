import type { CharteringType } from '@/chartering/records'

/**
 * Voyage or time charter; sector; which types of ships; cargo; how much, or the least and the most, and its unit; by how many
 * per cent it may differ; from and to which port; laycan in days from today; rates of loading and discharging; duration; how many
 * days ago it was posted; remarks in English and Chinese.
 */
const CARGOES = `
VC|TANKER|mr|Gasoil, 10 ppm|35000||MT|5|KRYOS|AUBNE|13|16|||||||0|Clean. Australian quarantine is strict on the hull: last cleaning report with the offer.|清洁。澳洲船体检疫严格，报价时请附最近一次水下清洗报告。
VC|GAS|lng|LNG|65000||MT|3|USFPO|ESBCN|22|24|||||||0|To safe berths, cool-down for owners. Spot cargo of 3.3 TBtu. Heel of 1,500 m³ to stay on board.|至安全泊位，预冷由船东负责。现货一船，约3.3万亿英热单位。留底1500立方米。
VC|CHEMICAL|chemical33|Sulphuric acid|30000||MT|5|KRONS|CLMJS|23|32|500|MT_HOUR|600|MT_HOUR|||0|To safe berths, tank cleaning for owners. Stainless 316L only. Return cargo of ethanol or fishmeal oil can be talked about.|至安全泊位，洗舱由船东负责。仅限316L不锈钢舱。可商谈回程乙醇或鱼油。
VC|CHEMICAL|chemical33 chemical25|Palm olein|22000||MT|5|IDBLW|NLRTM|15|22|200|MT_HOUR|250|MT_HOUR|||0|To safe berths, tank cleaning for owners. Three parcels of certified oil, kept apart all the way, stainless or well-kept epoxy.|至安全泊位，洗舱由船东负责。三票认证油全程分隔，不锈钢舱或状况良好的环氧涂层。
VC|TANKER|lr2|Naphtha|75000||MT|5|SAJUB|JPCHB|14|16|||||||0|Clean. Last three cargoes clean unleaded, no palm oil within the last three.|清洁。前三船须为清洁无铅油品，且不得含棕榈油。
VC|DRY BULK|handysize|Heavy melting scrap|30000||MT|10|NLRTM|TRALI|6|13|5000|MT_DAY|5000|MT_DAY|||0|Free in and out, stowed and trimmed. HMS 80:20 with some shredded on top. Soft cushion on the tank tops before the first grabs.|船方不负担装卸、积载及平舱费。重废80:20，上部为破碎料。首批下舱须先铺垫保护舱底。
VC|DRY BULK|ultramax supramax|Steam coal|55000||MT|10|IDSRI|CNCAN|6|14|8000|MT_SHINC|12000|MT_SHINC|||1|Free in and out, stowed and trimmed. Geared and grabs please, Muara Berau anchorage. Coal to load below 45 °C.|船方不负担装卸、积载及平舱费。须带吊带抓斗，慕阿拉贝劳锚地装货。装船煤温低于45℃。
TC|DRY BULK|multipurpose12 multipurpose17||12000|18000|DWT||BEANR||12|18|||||40|Days|1|Project and general cargo. Redelivery: Persian Gulf. Heaviest piece 138 t. Tweendecks to be complete.|项目货和杂货。还船：波斯湾。最重件138吨。二层舱盖板须齐全。
VC|CHEMICAL|chemical7|Sunflower oil|6000||MT|5|UAODS|TRMER|7|12|200|MT_HOUR|200|MT_HOUR|||1|To safe berths, tank cleaning for owners. War risk for charterers' account. Mersin receivers take night discharge.|至安全泊位，洗舱由船东负责。战争险由租家承担。梅尔辛收货人接受夜间卸货。
VC|DRY BULK|kamsarmax panamax postpanamax|Coking coal|75000||MT|10|AUHPT|INVTZ|12|21|35000|MT_SHINC|20000|MT_SHINC|||1|Free in and out, stowed and trimmed. Shipper is keen on the early dates: two stems missed already this month.|船方不负担装卸、积载及平舱费。发货人希望船期靠前，本月已误两船。
VC|DRY BULK|heavylift multipurpose17|Wind turbine towers|3400||MT|0|CNTAG|CLSAI|15|25|||||||1|Free in and out, lashed, secured and dunnaged. 24 tower sections, the heaviest 92 t and 32.5 m long, about 22,000 m³. Under and on deck, no overstow.|船方不负担装卸、绑扎、加固及垫舱费。24段塔筒，最重92吨，长32.5米，合计约2.2万立方米。舱内及甲板装载，不得压货。
VC|DRY BULK|ultramax supramax|Phosphate rock|52000||MT|10|JOAQJ|INIXY|11|18|12000|MT_SHINC|10000|MT_SHINC|||1|Free in and out, stowed and trimmed. Passes Bab el Mandeb: owners please quote with guards on board.|船方不负担装卸、积载及平舱费。途经曼德海峡，请船东按配备武装保安报价。
VC|DRY BULK|handysize|Logs|33000||MT|5|NZTRG|CNLYG|17|25|5000|MT_DAY|4500|MT_DAY|||2|Free in and out, lashed, secured and dunnaged. On and under deck, stanchions and lashings on board please. Fumigation in transit, crew stays on board.|船方不负担装卸、绑扎、加固及垫舱费。甲板及舱内装载，船须自备立柱和绑扎件。航行中熏蒸，船员留船。
VC|CHEMICAL|chemical20 chemical13|Crude palm oil|12000||MT|5|MYPGU|INIXY|5|10|150|MT_HOUR|125|MT_HOUR|||2|To safe berths, tank cleaning for owners. Coils needed, arrival 50 to 55 °C. Last three cargoes must be on the edible-oil list.|至安全泊位，洗舱由船东负责。须有加热盘管，到港50至55℃。前三船货须在食用油可接受清单内。
VC|DRY BULK|handysize|Copper concentrate|22000||MT|5|CLANF|CNNGB|28|37|12000|MT_SHINC|6000|MT_SHINC|||2|Free in and out, stowed and trimmed. Two or three receivers can be added to 32,000 t. Moisture below the transportable limit, certificate on board.|船方不负担装卸、积载及平舱费。可再加两三票凑至3.2万吨。水分低于适运极限，随船证书。
VC|GAS|mgc|Ammonia|23000||MT|5|SAJUB|INVTZ|12|17|||||||2|To safe berths, cool-down for owners. Tanks under ammonia or gas-free with fresh certificate. Vizag jetty by daylight only.|至安全泊位，预冷由船东负责。货舱须为氨环境或持有效除气证书。维沙卡帕特南码头仅白天靠泊。
TC|CHEMICAL|chemical20||19000|21000|DWT||KRUSN||16|26|||||6|Months|2|Acids, aromatics and vegetable oils. Redelivery: Far East. Stainless tanks, built 2010 or later. We know the trade and clean well.|酸类、芳烃和植物油。还船：远东。不锈钢舱，2010年以后建造。租家熟悉业务，洗舱标准高。
TC|CONTAINER|feeder||1000|1200|TEU||SGSIN||7|14|||||6|Months|2|Feeder service Singapore, Jakarta, Surabaya. Redelivery: South-East Asia. Gear is a must, 200 reefer plugs.|新加坡、雅加达、泗水支线。还船：东南亚。必须带吊，冷藏插座不少于200个。
VC|DRY BULK|ultramax supramax|Gypsum|54000||MT|10|OMSLL|INVTZ|9|16|18000|MT_SHINC|12000|MT_SHINC|||3|Free in and out, stowed and trimmed. Quick turn. Draught at Salalah no issue, Vizag inner harbour 14.5 m.|船方不负担装卸、积载及平舱费。周转快。塞拉莱吃水无限制，维沙卡帕特南内港14.5米。
TC|OFFSHORE|asdtug||75|85|t bollard pull||ZADUR||30|45|||||24|Months|3|Harbour towage and escort. Redelivery: Durban. Bare boat with the option to buy at the end can be offered too.|港口拖带和护航。还船：德班。也可考虑光租，期末附购买选择权。
VC|DRY BULK|kamsarmax panamax postpanamax|Maize|68000||MT|5|USMSY|JPKSM|27|36|15000|MT_SHINC|10000|MT_SHINC|||3|Free in and out, stowed and trimmed. Mississippi River 12.5 m. Panama at owners' risk and time; Cape or Suez routing to be advised when fixing.|船方不负担装卸、积载及平舱费。密西西比河吃水12.5米。走巴拿马运河的等待由船东承担，成交时须告知绕行路线。
TC|OFFSHORE|psv||4000|5000|DWT||GBABD||5|9|||||60|Days|3|Supply of a drilling rig, 60 days firm and 2 x 30 optional. Redelivery: Aberdeen. DP2, deck at least 900 m², low emission package counts in the award.|钻井平台供应，固定60天，另加两个30天选择期。还船：阿伯丁。DP2，甲板不少于900平方米，低排放配置可加分。
VC|DRY BULK|kamsarmax panamax postpanamax|Steam coal|75000||MT|10|IDTAB|INKRI|6|11|15000|MT_SHINC|25000|MT_SHINC|||3|Free in and out, stowed and trimmed. Gearless vessel is fine, floating cranes at the anchorage. Plant stock is down to nine days.|船方不负担装卸、积载及平舱费。无吊船可行，锚地有浮吊。电厂库存只剩九天。
VC|DRY BULK|ultramax supramax|Raw sugar|50000||MT|10|BRSSZ|BDCGP|29|38|12000|MT_PWWD|4000|MT_PWWD|||3|Free in and out, stowed and trimmed. Discharge starts at Kutubdia by lighters, vessel's cranes and grabs free to receivers. Allow for a long stay.|船方不负担装卸、积载及平舱费。库图布迪亚锚地先减载，船吊和抓斗免费供收货人使用。卸货时间较长，请预留。
VC|TANKER|aframax|Crude oil|70000||MT|10|USCRP|NLRTM|11|13|||||||4|Dirty. Reverse lightering off Corpus Christi in charterers' option. No heat.|重油。租家可选在科珀斯克里斯蒂外海过驳。无需加温。
VC|GAS|ethylene|Ethylene|6000||MT|5|KRYOS|CNNGB|8|12|||||||4|To safe berths, cool-down for owners. At -103 °C, vessel to arrive cold. Analysis at the manifold before the hose comes off.|至安全泊位，预冷由船东负责。-103℃低温货，抵港须预冷。拆管前在汇管处取样化验。
VC|DRY BULK|capesize|Coking coal|150000||MT|10|AUABP|KRKPO|14|21|50000|MT_SHINC|30000|MT_SHINC|||4|Free in and out, stowed and trimmed. Two grades, natural segregation. Steel mill's own berth, draught 17.3 m at zero tide.|船方不负担装卸、积载及平舱费。两种煤，自然分隔。钢厂自有泊位，零潮吃水17.3米。
VC|DRY BULK|ultramax kamsarmax panamax|Wheat|60000||MT|5|ROCND|EGALY|15|24|10000|MT_PWWD|6000|MT_PWWD|||4|Free in and out, stowed and trimmed. Tender business, dates are firm. Discharge Alexandria or Damietta, buyers' option declared on sailing.|船方不负担装卸、积载及平舱费。招标粮，船期不可变动。亚历山大或达米埃塔卸，开航时由买方宣港。
VC|CHEMICAL|chemical7 chemical13|Styrene monomer|3000||MT|5|KRUSN|CNZJG|3|6|200|MT_HOUR|200|MT_HOUR|||3|To safe berths, tank cleaning for owners. Inhibited, below 25 °C. Prompt vessel gets a premium, tank farm is full.|至安全泊位，洗舱由船东负责。已加阻聚剂，货温低于25℃。罐区已满，即期船可加价。
VC|TANKER|vlcc|Crude oil|270000||MT|5|SAJUB|CNNGB|19|21|||||||4|Dirty. Basrah top-off possible. Vessel to have three approvals by oil majors.|重油。可在巴士拉加载。须有三家石油大公司检查认可。
TC|DRY BULK|handysize||32000|40000|DWT||GBIMM||7|12|||||35|Days|5|One trip with scrap or grain, Baltic to Mediterranean. Redelivery: Mediterranean. Ice-free ports only, no breaking of ice, no following of icebreakers.|波罗的海至地中海废钢或粮食单航次。还船：地中海。仅限无冰港口，不破冰，不随破冰船航行。
VC|DRY BULK|coaster|Sawn timber|2200||MT|5|LVRIX|GBHUL|4|8|800|MT_DAY|900|MT_DAY|||4|Free in and out, lashed, secured and dunnaged. Packaged, about 4,300 m³ with a third on deck. Please quote with the load line in force north of the Skaw.|船方不负担装卸、绑扎、加固及垫舱费。成捆锯材约4300立方米，三分之一装甲板。斯卡恩以北按现行季节载重线报价。
TC|DRY BULK|ultramax supramax||55000|64000|DWT||INVTZ||6|11|||||24|Days|5|One trip with iron ore from the east coast of India. Redelivery: South China. Holds swept clean is enough. Bunkers on delivery as on board.|印度东海岸铁矿单航次。还船：华南。扫舱即可。交船存油按实际。
VC|DRY BULK|heavylift|Transformers|980||MT|0|KRUSN|GBIMM|32|40|||||||5|Free in and out, lashed, secured and dunnaged. Three units of 318 t, lifted by ship's gear at both ends, plus accessories in 14 cases. Method statement with the offer.|船方不负担装卸、绑扎、加固及垫舱费。三台各318吨，两港均用船吊，另有附件14箱。报价时请附吊装方案。
TC|TANKER|aframax lr2||105000|116000|DWT||AEFJR||25|35|||||6|Months|5|Dirty products and crude. Redelivery: East of Suez. Oil-major approvals within 30 days of delivery. Ship-to-ship transfers expected.|重油及原油。还船：苏伊士以东。交船后30天内取得大公司认可。预计有过驳作业。
TC|DRY BULK|handysize||28000|35000|DWT||THLCH||9|16|||||4|Months|5|Rice, sugar, cement, steel within Asia. Redelivery: South-East Asia. Four to six months. Friendly crew for bagged cargo much appreciated.|亚洲区域内大米、食糖、水泥和钢材。还船：东南亚。四至六个月。希望船员熟悉袋装货操作。
VC|DRY BULK|ultramax supramax|Ammonium sulphate|52000||MT|10|CNNTG|BRRIG|18|28|8000|MT_SHINC|6000|MT_PWWD|||6|Free in and out, stowed and trimmed. Part in jumbo bags on top, about 6,000 t. Two berths at Nantong, short shift.|船方不负担装卸、积载及平舱费。上部约6000吨为吨袋货。南通两个泊位，移泊距离短。
TC|CONTAINER|panamaxbox subpanamax||2700|4300|TEU||INNSA||20|30|||||10|Months|6|India, Jebel Ali, East Africa. Redelivery: Indian Ocean. Two ships wanted, same owner preferred.|印度、杰贝阿里、东非。还船：印度洋。需两条船，同一船东优先。
VC|DRY BULK|supramax ultramax|Clinker|52000||MT|10|VNCLN|BDCGP|7|14|12000|MT_SHINC|10000|MT_SHINC|||6|Free in and out, stowed and trimmed. Dusty but steady: one stem every ten days for the right owner, contract possible.|船方不负担装卸、积载及平舱费。货虽多尘但货量稳定，每十天一船，合适船东可谈长约。
VC|DRY BULK|newcastlemax capesize|Bauxite|180000||MT|10|GNCKY|CNYNT|24|33|30000|MT_SHINC|35000|MT_SHINC|||6|Free in and out, stowed and trimmed. Loads by floating crane at the outer anchorage. Moisture certificate before sailing, no liquefaction talk afterwards.|船方不负担装卸、积载及平舱费。锚地浮吊过驳装货。开航前提供水分检测证书，避免流态化争议。
VC|TANKER|asphalt|Bitumen|8500||MT|5|SGSIN|VNHPH|6|9|||||||6|Heated. Loads at 155 °C, heating on passage to discharge above 140 °C.|加温。装货温度155℃，途中保温，卸货温度须高于140℃。
VC|DRY BULK|ultramax supramax|Soybean meal|45000||MT|10|ARROS|IDCIG|26|36|6000|MT_PWWD|8000|MT_PWWD|||6|Free in and out, stowed and trimmed. Up river 10.36 m fresh water, then top off at Bahia Blanca if owners wish. Meal heats: hatches ventilated on passage.|船方不负担装卸、积载及平舱费。上河段淡水吃水10.36米，船东愿意可在布兰卡港加载。豆粕易发热，航行中须通风。
VC|DRY BULK|capesize|Iron ore pellets|150000||MT|10|BRVIX|NLRTM|20|29|80000|MT_SHINC|25000|MT_SHINC|||7|Free in and out, stowed and trimmed. Tubarao to the ore terminal at Europoort. Pellets, so please no wet holds on arrival.|船方不负担装卸、积载及平舱费。图巴朗装，欧罗波特矿石码头卸。球团矿怕水，抵港时货舱须干燥。
VC|CHEMICAL|chemical20 chemical25|Phosphoric acid|17500||MT|5|MASFI|INTUT|20|28|400|MT_HOUR|350|MT_HOUR|||7|To safe berths, tank cleaning for owners. Stainless, circulation on passage so that solids stay up. Contract of six liftings a year behind it.|至安全泊位，洗舱由船东负责。不锈钢舱，航行中须循环防止沉淀。背后有每年六船的合同。
VC|DRY BULK|capesize newcastlemax|Iron ore fines|170000||MT|10|AUPHE|CNTAO|9|13|90000|MT_SHINC|30000|MT_SHINC|||7|Free in and out, stowed and trimmed. Scale load, grab discharge. Max age 18 years. Vessel must pass the terminal's vetting, no combination carriers.|船方不负担装卸、积载及平舱费。装港自动装船，卸港抓斗。船龄不超过18年，须满足装港码头准入要求，不接受兼用船。
VC|DRY BULK|handysize|Steel coils|25000||MT|5|CNTXG|ITRAN|19|27|6000|MT_DAY|5000|MT_DAY|||7|Free in and out, lashed, secured and dunnaged. Box-shaped holds preferred. Pre-shipment survey by owners' club, cost shared.|船方不负担装卸、绑扎、加固及垫舱费。箱形舱优先。装前检验由船东保赔协会安排，费用分摊。
VC|TANKER|lr1 lr2|Jet fuel|60000||MT|5|BHSIT|NLRTM|18|21|||||||7|Clean. Via the Cape. Jet needs wall wash and a colour test at the first tank, so please no dyed gasoil before.|清洁。绕行好望角。航煤须做壁洗和色度检验，上一船不得为染色柴油。
TC|DRY BULK|capesize||170000|182000|DWT||CNTAO||15|25|||||5|Months|7|Iron ore from Australia and Brazil. Redelivery: Singapore-Japan range. Five to seven months in charterers' option, worldwide within limits. Scrubber gains shared half and half.|澳大利亚和巴西铁矿石。还船：新加坡至日本区间。五至七个月由租家选择，全球航行。脱硫塔收益对半分成。
TC|DRY BULK|kamsarmax postpanamax||80000|95000|DWT||SGSIN||8|14|||||65|Days|8|One trip with grain from East Coast South America. Redelivery: Singapore-Japan range. Delivery retro Singapore can be considered for the right vessel.|南美东海岸粮食单航次。还船：新加坡至日本区间。合适船舶可考虑追溯至过新加坡时交船。
TC|CONTAINER|feeder||1700|1900|TEU||CNSHA||14|21|||||12|Months|8|Loop Shanghai, Haiphong, Manila. Redelivery: Far East. Bangkok maximum length 172 m welcome, 18 knots in service.|上海、海防、马尼拉环线。还船：远东。欢迎172米曼谷型，营运航速须达18节。
VC|DRY BULK|kamsarmax panamax postpanamax|Soybeans|66000||MT|10|BRSSZ|CNTAO|22|31|10000|MT_SHINC|8000|MT_SHINC|||8|Free in and out, stowed and trimmed. New crop. Load one or two berths Santos. Holds grain clean to the satisfaction of surveyor, or off-hire until passed.|船方不负担装卸、积载及平舱费。新季大豆。桑托斯一至两个泊位装。货舱须经检验合格达到装粮标准，否则停租至合格。
VC|CHEMICAL|chemical33 chemical25|Caustic soda solution, 50 %|22000||MT|5|CNTXG|AUGLT|14|21|400|MT_HOUR|500|MT_HOUR|||8|To safe berths, tank cleaning for owners. Heavy cargo, 1.52 t/m³: tanks two thirds full at most. Epoxy below 50 °C is fine.|至安全泊位，洗舱由船东负责。重货，密度1.52，每舱最多装三分之二。温度低于50℃时环氧舱可接受。
VC|DRY BULK|handysize|Rice in bags|28000||MT|5|THBKK|CIABJ|21|30|2000|MT_PWWD|1500|MT_PWWD|||8|Free in and out, lashed, secured and dunnaged. 50 kg bags, Ko Sichang loading. West Africa shortage claims: tally at both ends for charterers' account.|船方不负担装卸、绑扎、加固及垫舱费。50公斤袋装，锡昌岛装货。西非易短少，两港理货由租家承担。
TC|TANKER|mr||47000|51000|DWT||SGSIN||18|28|||||12|Months|8|Clean products east of Suez. Redelivery: Singapore. Twelve months with an option of six more at 23,250.|苏伊士以东成品油。还船：新加坡。十二个月，另有六个月选择权，租金23250美元。
TC|GAS|lng||150000|175000|CBM||USFPO||40|55|||||7|Months|9|LNG, seasonal programme. Redelivery: Worldwide. Ballast bonus for the positioning leg from the Pacific.|液化天然气季节性计划。还船：全球。自太平洋调船可付空放奖金。
TC|DRY BULK|ultramax||60000|64500|DWT||NLRTM||20|30|||||11|Months|9|Grain, fertiliser, coal, no steel scrap more than twice. Redelivery: Worldwide. Eleven to thirteen months. Charterers' own grabs come on board at their cost.|粮食、化肥、煤炭，废钢不超过两次。还船：全球。十一至十三个月。租家自带抓斗，费用自理。
VC|TANKER|mr|Gasoil, 10 ppm|38000||MT|5|USHOU|BRSSZ|8|11|||||||8|Clean. Two grades with one natural segregation. Santos plus one more Brazilian port in charterers' option at 275,000 extra.|清洁。两种油自然分隔。可加卸一个巴西港，附加费27.5万美元。
TC|YACHT|sailingyacht||8||PAX||MTMAR||58|60|||||10|Days|9|Friends who sail themselves, Malta to Greece. Redelivery: Piraeus. They want to stand watches: a patient captain, please.|自己会驾帆的朋友，马耳他至希腊。还船：比雷埃夫斯。客人希望参与值班，船长须有耐心。
VC|GAS|vlgc|LPG|44000||MT|5|USHOU|JPCHB|26|30|||||||9|To safe berths, cool-down for owners. Fully refrigerated, propane and butane 23,000 / 21,000 t. Panama slot by owners, else Cape at the same rate.|至安全泊位，预冷由船东负责。全冷，丙烷2.3万吨、丁烷2.1万吨。巴拿马运河船位由船东安排，否则同价绕行好望角。
VC|DRY BULK|handysize|Maize|27000||MT|10|UAODS|ESCAR|10|18|6000|MT_PWWD|5000|MT_PWWD|||9|Free in and out, stowed and trimmed. War risk for owners' account up to 0.6 %, above that shared. Corridor inspection no longer needed.|船方不负担装卸、积载及平舱费。战争险费率0.6%以内由船东承担，超出部分分摊。已无需走廊检查。
VC|DRY BULK|kamsarmax postpanamax|Canola|60000||MT|5|CAVAN|CNFAN|16|25|12000|MT_PWWD|8000|MT_PWWD|||10|Free in and out, stowed and trimmed. Rain stops loading at Vancouver, usual weather clause. Asian gypsy moth certificate required.|船方不负担装卸、积载及平舱费。温哥华雨天停装，适用惯常天气条款。须持亚洲舞毒蛾检疫证书。
VC|TANKER|mr|Gasoline|37000||MT|5|NLRTM|USNYC|10|12|||||||10|Clean. Ice class not needed yet, St Lawrence option from charterers if the river is open.|清洁。暂不需冰级，圣劳伦斯河通航时租家可选该河卸货。
TC|YACHT|motoryacht||10||PAX||ESPMI||45|47|||||14|Days|10|Family of eight with two nannies, Balearics. Redelivery: Palma. Shallow anchorages, paddle boards and a chef who cooks for children.|八口之家携两名保姆，巴利阿里群岛。还船：帕尔马。喜欢浅水锚地，需桨板，厨师会做儿童餐。
TC|OFFSHORE|ahts||60|70|t bollard pull||SGSIN||10|15|||||45|Days|10|Tow of an accommodation barge. Redelivery: Labuan. Towing gear inspected within the year. Fuel for charterers' account.|拖带居住驳船。还船：纳闽。拖带设备须在一年内检验。燃油由租家承担。
VC|DRY BULK|capesize newcastlemax|Iron ore fines|170000||MT|10|BRVIX|CNTAO|31|42|90000|MT_SHINC|30000|MT_SHINC|||10|Free in and out, stowed and trimmed. Tubarao loading. Discharge one port Beilun to Qingdao, Qingdao basis. Can consider 2011 built and younger.|船方不负担装卸、积载及平舱费。图巴朗装。卸港为北仑至青岛区间一港，以青岛为基准。可接受2011年及以后建造船舶。
VC|DRY BULK|kamsarmax panamax|Steam coal|75000||MT|10|ZARCB|INMUN|19|25|35000|MT_SHINC|25000|MT_SHINC|||10|Free in and out, stowed and trimmed. Terminal wants the vessel nominated 14 days ahead. One shipper, one grade.|船方不负担装卸、积载及平舱费。码头要求提前14天报船。单一货主，单一煤种。
TC|GAS|vlgc||82000|86000|CBM||JPCHB||28|38|||||12|Months|11|LPG, ammonia not intended. Redelivery: Far East. Profit share above 48,000 a day can be discussed.|液化石油气，不装氨。还船：远东。日租金超过4.8万美元部分可谈分成。
VC|GAS|lpgpress|LPG|1650||MT|5|THLCH|VNHPH|4|8|||||||4|To safe berths, cool-down for owners. Pressurised mix 50:50. Two voyages a month for the right ship.|至安全泊位，预冷由船东负责。全压混合气50:50。合适船舶每月可做两个航次。
VC|DRY BULK|ultramax supramax|Urea, granular|45000||MT|10|OMSOH|BRPNG|13|20|10000|MT_SHINC|6000|MT_PWWD|||11|Free in and out, stowed and trimmed. Backhaul for owners who want the Atlantic for the grain season.|船方不负担装卸、积载及平舱费。适合想在粮食季回到大西洋的船东。
VC|TANKER|suezmax|Crude oil|130000||MT|5|AOCAB|NLRTM|21|23|||||||11|Dirty. West Africa one or two ports to UK-Continent-Mediterranean, Rotterdam basis.|重油。西非一至两港装，英国、欧陆或地中海卸，以鹿特丹为基准。
`

const numberIn = (text?: string) => (text ? Number(text) : undefined)

function sampleOf(row: string) {
  const [charteringType, vesselType = '', types = '', cargoName = '', from, to, volumeUnit, ...more] = row
    .split('|')
    .map((cell) => cell || undefined)
  const [tolerance, port = '', destination = '', laycanFrom, laycanTo, loadRate, loadRateUnit, ...rest] = more
  const [
    dischargeRate,
    dischargeRateUnit,
    duration,
    durationUnit,
    postedDaysAgo,
    remark = '',
    remarkZh = '',
  ] = rest
  return {
    vesselType,
    cargoName,
    volumeUnit,
    port,
    destination,
    remark,
    remarkZh,
    loadRate,
    loadRateUnit,
    dischargeRate,
    dischargeRateUnit,
    duration,
    durationUnit,
    charteringType: charteringType as CharteringType,
    types: types.split(' '),
    from,
    to,
    tolerance: numberIn(tolerance),
    laycanFrom: Number(laycanFrom),
    laycanTo: Number(laycanTo),
    postedDaysAgo: Number(postedDaysAgo),
  }
}

export type CargoSample = ReturnType<typeof sampleOf>

export const cargoSamples = CARGOES.trim().split('\n').map(sampleOf)
