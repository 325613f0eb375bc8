/*
 * Hands over the destroyed sale label view, so that handlers can tell which one is gone.
 */
namespace Viruzurive.Game.Metagame.Products.Sales;

public delegate void SalesLabelViewDestroyedDelegate(ISaleLabelView view);
