using System.Globalization;
using Viruzurive.Art.Figures;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Units;
using Viruzurive.Common.Content;
using Viruzurive.Common.Figures;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.Gallery.Editors;

/// <summary>
/// Sets the height at which marks, texts and projectiles meet a figure. The user drags the line above its head, and sees the figure from
/// both sides.
/// </summary>
public sealed class HeightEditor : Component
{
    private const float Least = .3f,
        Most = 3,
        RowHeight = 32;

    private readonly List<HeightLine> lines = [];
    private EditorField field = null!;
    private HeroList heroes = null!;
    private Button saving = null!;
    private HeroPropertiesSrc? activeModel;
    private float usualHeight;
    private bool isBusy;

    public required ContentFolder content { get; init; }

    /// <summary>The chosen height as a factor; 1 is the default for characters without a value.</summary>
    public float localHeightMod { get; private set; } = 1;
    public IReadOnlyList<HeightLine> shownLines => lines;

    public void Show(HeroPropertiesSrc hero)
    {
        if (isBusy)
            return;
        activeModel = hero;
        heroes.Mark(hero.id);
        StartRoutine(SetupData(hero));
    }

    public void UpdateAll(float heightMod)
    {
        localHeightMod = Math.Clamp(heightMod, Least, Most);
        foreach (HeightLine line in lines)
            line.Show(usualHeight * localHeightMod);
        saving.Words().text = string.Create(CultureInfo.InvariantCulture, $"Save {localHeightMod:0.##}");
    }

    public void Save()
    {
        if (activeModel is not { } hero)
            return;
        ContentWriter.SaveMarkHeight(Seasoned.Read(hero.character).Person, MathF.Round(localHeightMod, 2), content);
        saving.Words().text = "Saved";
    }

    protected override void Created()
    {
        field = new(world, content);
        field.Begin();
        heroes = new(transform, RowHeight + 8, Show);
        saving = transform.AddTool("Save", Save, "Save");
        saving.rectangle.Pin(Vector2.Zero, new(8), new(HeroList.Width, RowHeight));
    }

    protected override void Destroyed() => EditorField.End();

    private IEnumerator SetupData(HeroPropertiesSrc hero)
    {
        isBusy = true;
        foreach (HeightLine line in lines)
            line.sceneObject.DestroyNow(); // before its fighter
        lines.Clear();
        yield return field.Show(hero.id);
        isBusy = false;
        localHeightMod = new FighterBook(content).Read(hero.character).MarkHeight;
        usualHeight = field.ViewOf(field.caster).animator.physicalHeight / localHeightMod;
        foreach (Unit unit in (Unit[])[field.caster, field.target])
        {
            Image line = transform.AddPicture("window/line", 190, 10, "Height");
            line.blocksPointer = true;
            lines.Add(
                line.sceneObject.Add(
                    new HeightLine
                    {
                        unit = field.ViewOf(unit),
                        camera = field.scene.cameras.main,
                        moved = by => UpdateAll(localHeightMod + by / (usualHeight * UnitAnimatorBase.HeightOfOne)),
                    }
                )
            );
        }
        UpdateAll(localHeightMod);
    }
}

/// <summary>A line that shows a fighter's height and can be dragged.</summary>
public sealed class HeightLine : Component, IDragHandler
{
    public required UnitView unit { get; init; }
    public required Engine.Pictures.Camera camera { get; init; }

    /// <summary>Called with the distance of a drag, in units of the world.</summary>
    public required Action<float> moved { get; init; }

    private float TitanFactor => unit.unit.hero.titan ? unit.animator.titanHeightMod : 1;

    /// <summary>Shows the line at this height, together with the mark that targets have in a battle.</summary>
    public void Show(float physicalHeight)
    {
        unit.animator.physicalHeight = physicalHeight;
        if (unit.GetCellView() is not { } cell)
            return;
        cell.ShowTargetUnitMarker(false, null, friendly: false);
        cell.ShowTargetUnitMarker(true, unit.unit, friendly: false);
    }

    public void DragBegan(PointerEventData data) => Dragged(data);

    public void Dragged(PointerEventData data) =>
        moved((camera.ScreenToWorld(data.position).Y - camera.ScreenToWorld(data.position - data.delta).Y) / TitanFactor);

    public void DragEnded(PointerEventData data) { }

    protected override void LateFrame()
    {
        Vector3 top = Vector3.Lerp(unit.transform.position, unit.topPosition, TitanFactor);
        transform.position = new(camera.WorldToScreen(new(top.X, top.Y)), 0);
    }
}
