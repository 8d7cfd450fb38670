// Orders of a company's products, and of training courses.

export const supplierOrderList = 'supply/orders'
