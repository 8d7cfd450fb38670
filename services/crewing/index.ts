import { Hono } from 'hono'
import { cvs } from './cvs'
import './dictionaries'
import { front } from './front'
import { jobBoard } from './jobs'
import { manning } from './manning'
import { training } from './training'

export const crewing = new Hono()
for (const part of [manning, cvs, jobBoard, training, front]) crewing.route('/', part)
