/*
 * Shows a model on the cells it covers, with a line that can be dragged. Its owner, HeightEditor,
 * calls SetupData to place a model and then UpdateAll after each change; UpdateAll needs a model
 * and throws without one. A drag does not move the line directly: Drag passes the wished height to
 * heightChanged, and the line follows when the owner answers with UpdateAll.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Units;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Gallery.Editors;

/// <summary>One side of a model, with a line at its height and the cells on which it stands.</summary>
public sealed class HeightEditorScene : Component
{
    private static readonly Vector2 lineSize = new(230, 10);

    private UnitAnimator? unit;
    private Vector3 usualScale;
    private float titanFactor = 1;

    /// <summary>Called when the line has been dragged, with the model's new height.</summary>
    public required Action<float> heightChanged { get; init; }
    public required Camera camera { get; init; }

    public Transform unitRoot { get; private set; } = null!;

    /// <summary>The line at the model's height.</summary>
    public Transform unitHeight { get; private set; } = null!;

    /// <summary>The cells for each size of a titan.</summary>
    public List<KeyValue> titanCells { get; } = [];
    public UnitAnimator unitAnimator => unit ?? throw new InvalidOperationException($"{this} shows no model yet.");

    public void SetupData(string model, bool isFront)
    {
        // Removes the former model before the next is placed under the same root; the first time
        // there is none.
        unit?.sceneObject.DestroyNow();
        unit = EditorField.Place(unitRoot, model, new(isFront ? 1 : -1, 0));
        // Kept from the fresh model, so that UpdateAll multiplies from it each time and the
        // factors do not pile up from call to call.
        usualScale = unit.Model.localScale;
        PlaceLine();
    }

    public void UpdateAll(float localHeightMod, float physicalHeight, float titanHeightMod, bool isTitan, TitanPlacement placement)
    {
        // A model that is not shown as a titan stands on the single cell, whatever placement is
        // picked.
        TitanPlacement used = isTitan ? placement : TitanPlacement.CELL_1x1;
        foreach (KeyValue place in titanCells)
            place.root.active = place.placement == used;
        // If there are no cells for the placement, the unit stays where it was.
        if (titanCells.Find(place => place.placement == used) is { } stands)
            unitRoot.position = stands.origin.position;
        titanFactor = isTitan ? titanHeightMod : 1;
        // Both factors apply to the picture: 1.2 and 1.5 show the model at 1.8 times its usual
        // scale.
        unitAnimator.Model.localScale = usualScale * localHeightMod * titanFactor;
        unitAnimator.physicalHeight = physicalHeight;
        PlaceLine();
    }

    protected override void Created()
    {
        foreach (TitanDataHolder.Placement titan in GameService.HeroManager.titanDataHolder)
            titanCells.Add(AddCells(titan));
        unitRoot = new SceneObject("Unit", transform).transform;
        // A child of unitRoot and not of the model, so the line moves with the unit yet outlives a
        // change of model.
        unitHeight = FxHandle.Create(unitRoot, "window/line", lineSize, Drag).transform;
    }

    private KeyValue AddCells(TitanDataHolder.Placement titan)
    {
        SceneObject root = new(titan.placement.ToString(), transform);
        TitanDataHolder.Direction stands = titan.directions[0];
        // The titan's own cell comes first, and then the further blocks of the first direction;
        // other directions are not shown.
        foreach (IntVector2 cell in (IEnumerable<IntVector2>)[default, .. stands.blocks])
        {
            SpriteRenderer shown = new SceneObject("Cell", root.transform).Add(
                new SpriteRenderer
                {
                    sprite = GameService.ResourceManager.pictures.Get("cell/target/ground"),
                    sortingLayer = BattleLayers.Background,
                }
            );
            // Subtracting the centre of the zero cell makes the place relative, so that this cell
            // lies exactly on the root.
            shown.transform.localPosition = GroundView.CellToWorldCenter(cell, 0) - GroundView.CellToWorldCenter(default, 0);
            shown.transform.localScale = new(GroundCellView.PictureScale, GroundCellView.PictureScale, 1);
        }
        Transform origin = new SceneObject("Origin", root.transform).transform;
        // The offset is given in cells: an X of 0.5 moves the origin by half a cell's width.
        origin.localPosition = new(stands.offsetMod.X * GroundView.CellWidth, stands.offsetMod.Y * GroundView.CellHeight, 0);
        return new(titan.placement, root, origin);
    }

    /// <summary>
    /// The line follows the titan's factor but not the local one: a height of 2 with a titan's
    /// factor of 1.5 puts it at 3 times HeightOfOne.
    /// </summary>
    private void PlaceLine() =>
        unitHeight.localPosition = new(0, unitAnimator.physicalHeight * UnitAnimatorBase.HeightOfOne * titanFactor, 0);

    /// <summary>
    /// Turns pixels into units of the world and then into heights, the reverse of PlaceLine. If 560
    /// pixels show 1120 units, a way of 10 pixels is 20 units, which are divided by HeightOfOne
    /// times the titan's factor. The result has no bounds here; HeightEditor.SetHeight clamps it.
    /// </summary>
    private void Drag(Vector2 way) =>
        heightChanged(
            unitAnimator.physicalHeight + way.Y * camera.seen.Height / camera.pixelSize.Y / (UnitAnimatorBase.HeightOfOne * titanFactor)
        );

    /// <param name="root">The cells that a titan of this placement covers.</param>
    /// <param name="origin">Where the titan stands.</param>
    public sealed record KeyValue(TitanPlacement placement, SceneObject root, Transform origin);
}
