/*
 * Builds one target sign as a scene object with two child pictures, a ground picture and a marker
 * that floats above it. Create has to run first, because it loads the pictures and fills the
 * fields that everything else uses. One of the Show methods then picks the look,
 * UpdateMarkerHeight sets the height, and Frame swings the marker round that height.
 */
using Viruzurive.BattleView.Pictures;
using Viruzurive.BattleView.Units;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Grounds;

/// <summary>Says that a spell can hit here: corners on the ground and a sign over whoever stands there, or a pane on a free cell.</summary>
public sealed class UnitTargetSelectorView : ComponentUnderProfiler
{
    private const float MarkerHeightModifier = .35f; // in heights of a unit
    private const float BobHeight = 7,
        BobsPerSecond = .6f;

    private static readonly Vector4 enemyCellColor = new(1, .48f, .38f, 1);
    private static readonly Vector4 allyCellColor = new(.55f, .86f, .55f, 1);

    private SpriteRenderer ground = null!;
    private SpriteRenderer marker = null!;
    private BattlePictures pictures = null!;
    private Vector3 markerPlace;

    public static UnitTargetSelectorView Create(Transform parent, BattlePictures pictures)
    {
        SceneObject top = new("target", parent);
        UnitTargetSelectorView view = top.Add<UnitTargetSelectorView>();
        // Has to be set before the two Show calls, which read it.
        view.pictures = pictures;
        view.ground = view.Show("cell/target");
        view.marker = view.Show("pointer/pointer");
        // The list order puts the marker one step above the ground picture in the drawing order.
        top.Add(new SortingIndexHelper { objects = [view.ground.sceneObject, view.marker.sceneObject] });
        return view;
    }

    public void ShowEnemy()
    {
        ground.color = enemyCellColor;
        marker.sprite = pictures.Get("pointer/swords");
    }

    public void ShowAlly() => ground.color = marker.color = allyCellColor;

    /// <summary>
    /// Hides the marker, and no other method here shows it again.
    /// </summary>
    public void ShowGroundCell()
    {
        ground.sprite = pictures.Get("cell/target/ground"); // there may be dozens, and so many corners would hide the field
        marker.sceneObject.active = false;
    }

    /// <summary>
    /// A unit of physical height 1 gets its marker at 1.35 times HeightOfOne.
    /// </summary>
    public void UpdateMarkerHeight(UnitView unitView) =>
        markerPlace = new(0, (unitView.animator.physicalHeight + MarkerHeightModifier) * UnitAnimatorBase.HeightOfOne, 0);

    protected override void Frame()
    {
        // The remainder is taken before the cast, so the float stays precise however long the game
        // runs. One swing takes 1 / .6, about 1.7 seconds.
        float swing = MathF.Sin((float)(world.time.now * BobsPerSecond % 1) * MathF.Tau);
        marker.transform.localPosition = markerPlace + new Vector3(0, swing * BobHeight, 0);
    }

    private SpriteRenderer Show(string picture)
    {
        SpriteRenderer renderer = new SceneObject(picture, transform).Add<SpriteRenderer>();
        renderer.transform.localScale = new(GroundCellView.PictureScale, GroundCellView.PictureScale, 1);
        (renderer.sprite, renderer.sortingLayer) = (pictures.Get(picture), BattleLayers.Ground);
        return renderer;
    }
}
