using Viruzurive.BattleView.Pictures;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Grounds;

/// <summary>One mark of a cell. A field has thousands that are never seen, so each is made when it is first shown.</summary>
public sealed class CellTile(Transform parent, BattlePictures pictures, string picture)
{
    private SpriteRenderer? renderer;
    private int order;

    public bool isShown => renderer is { isActive: true };

    public int sortingOrder
    {
        get => order;
        set
        {
            order = value;
            if (renderer is not null)
                renderer.sortingOrder = value;
        }
    }

    public void Show(bool show)
    {
        if (!show && renderer is null)
            return;
        renderer ??= Make();
        renderer.sceneObject.active = show;
    }

    private SpriteRenderer Make()
    {
        SpriteRenderer made = new SceneObject(picture, parent).Add<SpriteRenderer>();
        (made.sprite, made.sortingLayer, made.sortingOrder) = (pictures.Get(picture), BattleLayers.Ground, order);
        return made;
    }
}
