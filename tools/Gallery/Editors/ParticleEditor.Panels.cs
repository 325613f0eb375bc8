/*
 * Builds the editor's panels and keeps their buttons in step with what is selected. AddPanels lays
 * out the lasting frame once, while ShowSpells and ShowAlignment empty their panel and fill it
 * anew for another hero or spell. They also refill spellRows and effectToggles, which MarkSpell
 * and MarkEffect compare with activeSpell and activeSpellFx. Clicks call the methods that change
 * the selection, and these call back to redraw the marks.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;

namespace Viruzurive.Gallery.Editors;

/// <summary>The panels: the hero's spells, all heroes, and the effects of the selected spell.</summary>
public sealed partial class ParticleEditor
{
    /// <summary>
    /// Some of these sizes depend on each other: the spells end at 5 + 111 = 116 and the heroes
    /// begin 10 lower at 126, and the last toggle ends at 247 + 68 = 315, which is AlignmentWidth.
    /// </summary>
    private const float PanelWidth = 350,
        RowHeight = 30,
        ToggleHeight = 25,
        LetterWidth = 20,
        Gap = 5,
        SpellsHeight = 111,
        HeroesTop = 126,
        AlignmentWidth = 315;

    private static readonly Vector4 yellow = new(1, .92156863f, .015686275f, .5f),
        red = new(1, 0, 0, .5f);

    private readonly List<RectTransform> clickIgnoreZones = [];
    private readonly Dictionary<string, Button> spellRows = [];
    private readonly List<Button> pasteButtons = [];
    private readonly Dictionary<FxDesc, Button> effectToggles = [];
    private ChoiceList heroes = null!;
    private RectTransform spells = null!;
    private RectTransform alignment = null!;

    /// <summary>
    /// Has to run before ChangeHero or any selection, since heroes, spells and alignment are null
    /// until then.
    /// </summary>
    private void AddPanels()
    {
        RectTransform left = transform.AddPlace("Left");
        (left.anchorMin, left.anchorMax) = (Vector2.Zero, new(0, 1));
        (left.offsetMin, left.offsetMax) = (Vector2.Zero, new(PanelWidth, 0));
        clickIgnoreZones.Add(left);
        spells = left.AddPlace("Spells").Pin(new(0, 1), new(Gap, -Gap), new(PanelWidth - 2 * Gap, SpellsHeight));
        spells.sceneObject.Add(new ColorFill { color = yellow });
        RectTransform all = left.AddPlace("Heroes").Stretch(Gap, Gap, Gap, HeroesTop);
        all.sceneObject.Add(new ColorFill { color = red });
        heroes = new(
            all,
            GameService.HeroManager.heroes.Where(static hero => hero.character.Length > 0).Select(static hero => (hero.id, hero.id)),
            id => ChangeHero(GameService.HeroManager.GetById(id)!)
        );
        alignment = transform.AddPlace("Alignment");

        (string Words, Action Clicked)[] controls =
        [
            ("Save...", ShowSaveMenu),
            ("Stop effects", StopActiveParticles),
            ("Scene", () => ShowScene(!sceneRoot.sceneObject.active)),
            ("In-game camera", SwitchCamera),
        ];
        for (int i = 0; i < controls.Length; i++)
            transform
                .AddTool(controls[i].Words, controls[i].Clicked)
                .rectangle.Pin(Vector2.One, new(-Gap, -Gap - i * (RowHeight + Gap)), new(150, RowHeight));
    }

    private void SwitchCamera()
    {
        ingameCameraMode = !ingameCameraMode;
        // The button is found by the words given to it in AddPanels, so both texts have to change
        // together.
        transform.FindChild("In-game camera")!.sceneObject.Get<Button>().ShowChosen(ingameCameraMode);
        // Adds nothing, but brings the zoom into the range of the new mode: in a picture 1080
        // high, 5 becomes 1080 / 1116, about .97.
        Zoom(0);
    }

    private void ShowSpells(HeroPropertiesSrc hero)
    {
        spells.DestroyChildren(immediate: true);
        spellRows.Clear();
        pasteButtons.Clear();
        foreach (string id in (string[])[hero.command1, hero.command2, hero.command3])
        {
            if (spellHelper.GetById(id) is null)
                continue;
            // The next row follows from the rows made so far, so an id skipped above leaves no
            // gap. In a panel 340 wide the name gets 290, C begins at 295 and P at 315, which
            // leaves 5 at the right.
            float width = spells.size.X - 2 * Gap - 2 * LetterWidth,
                top = Gap / 2 + spellRows.Count * (RowHeight + Gap);
            spellRows[id] = Add(id, () => SelectSpell(id), Gap, width);
            Add("C", () => CopySpellToBuffer(id), Gap + width, LetterWidth);
            pasteButtons.Add(Add("P", () => PastSpellFromBuffer(id), Gap + width + LetterWidth, LetterWidth));

            Button Add(string words, Action clicked, float x, float wide)
            {
                Button tool = spells.AddTool(words, clicked, words == id ? id : $"{words} {id}");
                tool.rectangle.Pin(new(0, 1), new(x, -top), new(wide, RowHeight));
                tool.Words().rectangle.Stretch();
                return tool;
            }
        }
        // The copied spell outlasts a change of hero, so the new P buttons may have to show at
        // once.
        ShowPasting();
    }

    private void ShowPasting()
    {
        foreach (Button button in pasteButtons)
            button.sceneObject.active = bufferSpell is not null;
    }

    /// <param name="command">The selected spell, if any.</param>
    private void ShowAlignment(Command? command)
    {
        alignment.DestroyChildren(immediate: true);
        effectToggles.Clear();
        if (command is null)
            return;
        // SelectSpell has filled operationFxs before. The three fixed toggles need one row even
        // when there are no operations.
        int rows = Math.Max(1, command.operationFxs!.Count);
        alignment.Pin(new(1, 0), new(-Gap, Gap), new(AlignmentWidth, rows * RowHeight));
        Add("Choose Target", command.chooseTargetFx!, 0, 0, 110);
        Add("Caster", command.casterFx!, 115, 0, 62);
        Add("Bullet", command.bulletFx!, 182, 0, 60);
        for (int i = 0; i < command.operationFxs.Count; i++)
            Add(FormattableString.Invariant($"Target{i}"), command.operationFxs[i]!, 247, i * RowHeight, 68);

        void Add(string words, FxDesc effect, float x, float y, float width)
        {
            // A second click on the selected effect deselects it; the selection is read at the
            // click, not when the button is made.
            Button toggle = alignment.AddTool(words, () => SelectSpellFx(activeSpellFx == effect ? null : effect));
            toggle.rectangle.Pin(new(0, 1), new(x, -y), new(width, ToggleHeight));
            toggle.Words().rectangle.Stretch();
            effectToggles[effect] = toggle;
        }
    }

    private void MarkSpell()
    {
        foreach ((string id, Button row) in spellRows)
            row.ShowChosen(id == activeSpell);
    }

    private void MarkEffect()
    {
        foreach ((FxDesc effect, Button toggle) in effectToggles)
            toggle.ShowChosen(effect == activeSpellFx);
    }

    /// <summary>Whether a point of the screen lies over a panel, where the pointer doesn't move the view.</summary>
    private bool IsIgnored(Vector2 point) =>
        clickIgnoreZones.Exists(zone =>
        {
            // Measured from the zone's lower left corner. The left and lower edges count as
            // inside, the right and upper ones don't.
            Vector2 within = zone.ToLocal(point) - zone.rect.Lower;
            return within.X >= 0 && within.X < zone.size.X && within.Y >= 0 && within.Y < zone.size.Y;
        });
}
