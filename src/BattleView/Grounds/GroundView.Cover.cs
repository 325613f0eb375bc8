using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Grounds;

public sealed partial class GroundView
{
    /// <summary>
    /// The cover's place in the drawing order: before all that stands on the field, and behind fighters who step out of it.
    /// </summary>
    public const int CoverSortingIndex = 40000;

    /// <summary>The cover's side: larger than any map, and short of the place to which the camera of effects looks.</summary>
    private const float CoverSide = 16000;

    private SpriteRenderer? whiteCover;

    /// <summary>Hides the whole field. It is transparent until somebody fades it in.</summary>
    public SpriteRenderer WhiteCover
    {
        get
        {
            if (whiteCover is not null)
                return whiteCover;
            whiteCover = new SceneObject("WhiteCover", transform).Add<SpriteRenderer>();
            (whiteCover.sprite, whiteCover.size, whiteCover.color) = (world.Picture("solid"), new(CoverSide), new(1, .965f, .87f, 0));
            (whiteCover.sortingLayer, whiteCover.sortingOrder) = (BattleLayers.Ground, CoverSortingIndex);
            whiteCover.sceneObject.active = false;
            return whiteCover;
        }
    }
}
