/*
 * Holds what is selected, where the view is and what was changed, and ties the panels, the two
 * fighters and the casts to it. Created sets up the spells, the scene and the fighters before
 * AddPanels, whose buttons use them. From there ChangeHero, SelectSpell and SelectSpellFx each
 * reset the narrower selection below them, so that no handle stays behind from the one before.
 * Frame turns viewPos and viewZoom into the scene's place and scale, and reads the keys. Edits go
 * straight into the commands, and changed keeps their ids until ExportSkill saves them.
 */
using Viruzurive.Art.Figures;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Effects;
using Viruzurive.BattleView.Touch;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.Gallery.Editors;

/// <summary>
/// Shows a hero twice, as caster and as target of his own spells, and moves the effects of a spell to their places on both. Q casts the
/// spell from the target, W from the caster.
/// </summary>
public sealed partial class ParticleEditor : Component
{
    private const int UNIT_SORTING_INDEX = 20000;
    private const float scrollSpeed = 6,
        LeastZoom = .1f,
        MostZoom = 10,
        MostIngameHeight = 1860,
        LeastIngameHeight = 1116;

    private readonly SortedSet<string> changed = new(StringComparer.Ordinal);
    private HashSet<string> characters = null!;
    private SpellSourcesHelper spellHelper = null!;
    private Command? bufferSpell;

    public required EditorField field { get; init; }
    public required ParticleEditorInfo info { get; init; }
    public required ParticleEditorSaveMenu saveMenu { get; init; }

    public Vector2 viewPos { get; private set; }
    public float viewZoom { get; private set; } = 1;

    /// <summary>Whether the view comes as near and goes as far as that of a battle.</summary>
    public bool ingameCameraMode { get; private set; }
    public Transform sceneRoot { get; private set; } = null!;
    public UnitDesc caster { get; private set; } = null!;
    public UnitDesc target { get; private set; } = null!;

    /// <summary>The id of the selected spell; empty for none.</summary>
    public string activeSpell { get; private set; } = "";
    public FxDesc? activeSpellFx { get; private set; }

    public void ChangeHero(HeroPropertiesSrc hero)
    {
        // Routines end first, or a running cast could start another effect after the others were
        // stopped.
        StopAllRoutines();
        StopActiveParticles();
        heroes.Mark(hero.id);
        // The handles hang on the fighters shown now, so they have to go before Place destroys
        // those.
        SelectSpell("");
        ShowSpells(hero);
        // For a character that the book lacks only the panels change, and both fighters stay as
        // they were.
        if (!characters.Contains(hero.character))
            return;
        foreach (UnitDesc unit in (UnitDesc[])[caster, target])
            unit.Place(hero, UNIT_SORTING_INDEX);
    }

    public void SelectSpell(string spellId)
    {
        SelectSpellFx(null);
        SpellSrc? spell = spellHelper.GetById(spellId);
        activeSpell = spell is null ? "" : spellId.TechName();
        MarkSpell();
        // A spell without a command still counts as selected and is marked, but has no effects to
        // show.
        if (spell is null || spellHelper.GetCommandBySpellSrc(spell) is not { } command)
        {
            info.Clear();
            ShowAlignment(null);
            return;
        }
        // Brings the list to one effect for each operation, so that toggle and operation share an
        // index. It runs for a missing list too, since null differs from every count; the whole
        // new list is read before it replaces the old one.
        if (command.operationFxs?.Count != spell.operations.Count)
            command.operationFxs = [.. spell.operations.Select((_, index) => command.GetFxByIndex(index))];
        GameService.CommandManager.Validate();
        ParticleManager particles = GameService.ParticleManager;
        info.Show(
            particles.GetPrefab(command.chooseTargetFx!),
            particles.GetPrefab(command.casterFx!),
            particles.GetPrefab(command.bulletFx!),
            [.. command.operationFxs.Select(effect => particles.GetPrefab(effect!))]
        );
        ShowAlignment(command);
    }

    public void SelectSpellFx(FxDesc? fxDesc)
    {
        activeSpellFx = fxDesc;
        MarkEffect();
        foreach (UnitDesc unit in (UnitDesc[])[caster, target])
        {
            unit.RemoveHandles();
            // Both fighters' handles move the same effect, so a change made on one shows on the
            // other when Frame places the handles again.
            if (fxDesc is not null)
                unit.AddHandles(fxDesc, () => changed.Add(activeSpell));
        }
        PlaceHandles();
    }

    public void CopySpellToBuffer(string spellId)
    {
        // An unknown id empties the buffer, and ShowPasting then hides the P buttons.
        bufferSpell = GameService.CommandManager.GetById(spellId)?.Clone();
        ShowPasting();
    }

    /// <summary>Gives a spell the look of the copied one: its movement and its effects.</summary>
    public void PastSpellFromBuffer(string spellId)
    {
        if (bufferSpell is null)
            return;
        if (GameService.CommandManager.GetById(spellId) is not { } command)
        {
            Log.Error($"PastSpellFromBuffer ~ spell not found [{spellId}]");
            return;
        }
        Command copy = bufferSpell.Clone();
        (command.animation, command.scenario) = (copy.animation, copy.scenario);
        (command.chooseTargetFx, command.casterFx, command.bulletFx) = (copy.chooseTargetFx, copy.casterFx, copy.bulletFx);
        (command.targetFx, command.operationFxs) = (copy.targetFx, copy.operationFxs);
        changed.Add(command.id);
        // Selecting anew fits the pasted effects to this spell's number of operations and replaces
        // toggles and handles that still belong to the old effects.
        SelectSpell(spellId);
    }

    public void ShowScene(bool show) => sceneRoot.sceneObject.active = show;

    public void ShowSaveMenu()
    {
        sceneObject.active = false;
        saveMenu.Show(changed, ExportSkill, () => sceneObject.active = true);
    }

    protected override void Created()
    {
        field.Begin();
        spellHelper = new(
            StrictJson.ReadFile<SpellsConfig>(field.content.PathOf("Configs/SpellsConfig.json")).Validate(),
            GameService.CommandManager
        );
        characters = [.. new FighterBook(field.content).Names];
        sceneRoot = new SceneObject("Scene").transform;
        // They stand as in a battle, two cells from each other and face to face.
        caster = new(sceneRoot, "Caster", new(330, 0), new(0, -1));
        target = new(sceneRoot, "Target", new(40, -190), new(0, 1));
        SceneObject everywhere = new("Input");
        everywhere.Add<WholeArea>();
        InputTrigger input = everywhere.Add(new InputTrigger { dragEnabled = true });
        input.EventDrag += (_, data) => Drag(data);
        input.EventScroll += (_, data) => Scroll(data);
        AddPanels();
    }

    protected override void Frame()
    {
        // The scene is shifted so that viewPos lies at the world's origin: with viewPos 100 and
        // zoom 2 the root stands at -200, and the point 100 lands on 200 - 200 = 0.
        field.camera.orthographicSize = world.view.height * .5f;
        (sceneRoot.localPosition, sceneRoot.localScale) = (new(-viewPos * viewZoom, 0), new(viewZoom, viewZoom, 1));
        PlaceHandles();
        caster.Rest();
        target.Rest();
        if (world.input.keys.WentDown((Key)'q'))
            FxAction(target, caster);
        if (world.input.keys.WentDown((Key)'w'))
            FxAction(caster, target);
    }

    protected override void Destroyed() => field.End();

    private void PlaceHandles()
    {
        if (activeSpellFx is null)
            return;
        caster.PlaceHandles(activeSpellFx, viewZoom);
        target.PlaceHandles(activeSpellFx, viewZoom);
    }

    private void Drag(PointerEventData data)
    {
        // Dividing by the zoom keeps the scene under the pointer: a drag of 50 at zoom 2 changes
        // viewPos by 25, and Frame turns that into a shift of 50 again.
        if (!IsIgnored(data.position))
            viewPos -= data.delta / viewZoom;
    }

    private void Scroll(PointerEventData data)
    {
        // Scaled by the frame's time: a scroll of 1 in a frame of 1/60 second changes the zoom by
        // 6 / 60 = .1.
        if (!IsIgnored(data.position))
            Zoom(data.scrollDelta.Y * scrollSpeed * world.time.delta);
    }

    private void Zoom(float by)
    {
        float height = field.camera.pixelSize.Y;
        (float least, float most) = ingameCameraMode ? (height / MostIngameHeight, height / LeastIngameHeight) : (LeastZoom, MostZoom);
        viewZoom = Math.Clamp(viewZoom + by, least, most);
    }

    private void ExportSkill(string commandId)
    {
        // The id leaves the list after the save, so it stays there if saving throws.
        GameService.CommandManager.GetById(commandId)?.Save(field.content);
        changed.Remove(commandId);
    }
}
