using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Effects;
using Viruzurive.Common.Content;
using Viruzurive.Engine.Input;

namespace Viruzurive.Gallery.Editors;

/// <summary>
/// Moves the effects of spells to their places on a fighter, seen from the front and from behind, and casts the spells as a battle does.
/// The arrow keys move the target.
/// </summary>
public sealed class ParticleEditor : Component
{
    private const float RowHeight = 32,
        Gap = 4,
        PreviewSeconds = 1.5f;

    private static readonly (Key Key, IntVector2 Way)[] ways =
    [
        (Key.Left, new(-1, 0)),
        (Key.Right, new(1, 0)),
        (Key.Up, new(0, 1)),
        (Key.Down, new(0, -1)),
    ];

    private readonly HashSet<Command> changed = [];
    private readonly List<FxHandle> handles = [];
    private readonly Dictionary<FxDesc, Button> partButtons = [];
    private EditorField field = null!;
    private HeroList heroes = null!;
    private Transform spells = null!;
    private Transform parts = null!;
    private Button saving = null!;
    private Command? activeSpell;
    private Command? bufferSpell;
    private bool isBusy;

    public required ContentFolder content { get; init; }

    public HeroPropertiesSrc? activeHero { get; private set; }
    public FxDesc? activeSpellFx { get; private set; }
    public IReadOnlyList<FxHandle> shownHandles => handles;

    public void ChangeHero(HeroPropertiesSrc hero)
    {
        if (isBusy)
            return;
        SelectSpell(null);
        activeHero = hero;
        heroes.Mark(hero.id);
        StartRoutine(Show(hero));
    }

    /// <param name="command">The spell to select; none for no spell.</param>
    public void SelectSpell(Command? command)
    {
        SelectSpellFx(null);
        activeSpell = command;
        foreach (Transform line in spells.children)
            line.children[0].sceneObject.Get<Button>().ShowChosen(command is not null && line.sceneObject.name == command.id);
        parts.DestroyChildren(immediate: true);
        partButtons.Clear();
        if (command is null)
            return;
        AddPart("Choose Target", command.chooseTargetFx);
        AddPart("Caster", command.casterFx);
        AddPart("Bullet", command.bulletFx);
        for (int i = 0; i < command.operationFxs?.Count; i++)
            AddPart(FormattableString.Invariant($"Target {i}"), command.operationFxs[i]);
    }

    public void SelectSpellFx(FxDesc? fxDesc)
    {
        activeSpellFx = fxDesc;
        foreach (FxHandle handle in handles)
            handle.sceneObject.DestroyNow(); // before its fighter
        handles.Clear();
        foreach ((FxDesc part, Button button) in partButtons)
            button.ShowChosen(part == fxDesc);
        if (fxDesc is null || activeSpell is not { } command)
            return;
        foreach (Unit unit in (Unit[])[field.caster, field.target])
        {
            Image knob = transform.AddPicture("field/knob", name: "Handle");
            knob.blocksPointer = true;
            handles.Add(
                knob.sceneObject.Add(
                    new FxHandle
                    {
                        unit = field.ViewOf(unit),
                        fxDesc = fxDesc,
                        camera = field.scene.cameras.main,
                        moved = () => Change(command),
                    }
                )
            );
        }
    }

    public void Save()
    {
        foreach (Command command in changed)
            command.Save(content);
        Log.Info($"ParticleEditor ~ saved: {string.Join(", ", changed.Select(static command => command.id))}");
        changed.Clear();
        ShowChanges();
    }

    protected override void Created()
    {
        field = new(world, content);
        field.Begin();
        float below = 6 * (RowHeight + Gap);
        heroes = new(transform, below, ChangeHero);
        RectTransform corner = transform.AddPlace("Spells").Pin(Vector2.Zero, new(8), new(HeroList.Width, below));
        corner.sceneObject.Add(new Column { gap = Gap });
        spells = corner.AddColumn(Gap, "Spells").Taking(height: 3 * (RowHeight + Gap) - Gap).transform;
        corner.AddTool("Q: cast", () => Cast(back: false)).Taking(height: RowHeight);
        corner.AddTool("W: cast from the other side", () => Cast(back: true)).Taking(height: RowHeight);
        saving = corner.AddTool("", Save, "Save").Taking(height: RowHeight);
        Row row = transform.AddRow(Gap, "Parts");
        row.rectangle.Pin(new(1, 0), new(-8, 8), new(640, RowHeight + 6));
        row.alignment = new(1, .5f);
        parts = row.transform;
        ShowChanges();
        StartRoutine(Preview());
    }

    protected override void Frame()
    {
        if (isBusy)
            return;
        foreach ((Key key, IntVector2 way) in ways)
            if (world.input.keys.WentDown(key))
                field.MoveTarget(way);
        if (world.input.keys.WentDown((Key)'q'))
            Cast(back: false);
        if (world.input.keys.WentDown((Key)'w'))
            Cast(back: true);
    }

    protected override void Destroyed() => EditorField.End();

    private IEnumerator Show(HeroPropertiesSrc hero)
    {
        isBusy = true;
        yield return field.Show(hero.id);
        isBusy = false;
        spells.DestroyChildren(immediate: true);
        foreach (string id in (string[])[hero.command1, hero.command2, hero.command3])
            if (GameService.CommandManager.GetById(id) is { } command)
                AddSpell(command);
    }

    private void AddSpell(Command command)
    {
        Row line = spells.AddRow(Gap, command.id).Taking(height: RowHeight);
        line.transform.AddTool(command.id, () => SelectSpell(command)).Taking(share: 1, height: RowHeight);
        line.transform.AddTool("C", () => bufferSpell = command.Clone()).Taking(width: 26, height: RowHeight);
        line.transform.AddTool("P", () => Paste(command)).Taking(width: 26, height: RowHeight);
    }

    private void AddPart(string name, FxDesc? fxDesc)
    {
        if (fxDesc?.IsValid() == true)
            partButtons[fxDesc] = parts
                .AddTool(name, () => SelectSpellFx(activeSpellFx == fxDesc ? null : fxDesc))
                .Taking(width: 104, height: RowHeight);
    }

    private void Paste(Command command)
    {
        if (bufferSpell is null)
            return;
        command.ImportFxSettings(bufferSpell.Clone());
        Change(command);
        SelectSpell(command);
    }

    private void Change(Command command)
    {
        changed.Add(command);
        ShowChanges();
    }

    private void ShowChanges()
    {
        saving.interactable = changed.Count > 0;
        saving.Words().text = changed.Count == 0 ? "Nothing to save" : FormattableString.Invariant($"Save {changed.Count} changed");
    }

    private void Cast(bool back)
    {
        if (activeSpell is { } command)
            StartRoutine(CastAlone(back ? field.target : field.caster, command.id));
    }

    private IEnumerator CastAlone(Unit by, string spellId)
    {
        isBusy = true;
        yield return field.Cast(by, spellId);
        isBusy = false;
    }

    /// <summary>Plays the effect that is being moved on both fighters, again and again.</summary>
    private IEnumerator Preview()
    {
        while (true)
        {
            List<ParticleDescription?> playing = [];
            if (!isBusy && activeSpellFx is { } fxDesc)
                foreach (FxHandle handle in handles)
                    playing.Add(GameService.ParticleManager.Play(handle.unit, fxDesc, manuallyDestroy: true, handle.unit));
            yield return Wait.Seconds(PreviewSeconds);
            foreach (ParticleDescription? effect in playing)
                if (effect.Exists())
                    effect.Stop();
        }
    }
}
