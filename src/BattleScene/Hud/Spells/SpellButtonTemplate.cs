/*
 * Builds the full spell button and the clips that carry it from state to state. Build takes the
 * shared parts, hides the Flash group, puts a tooltip above the button and gives everything, with
 * an Animator, to one UiGameHudSpell. The clips are made once in a static field and reach the
 * parts by their paths below the top object, so paths and names must agree with SpellButtonParts.
 */
using Viruzurive.Engine.Clips;

namespace Viruzurive.BattleScene.Hud.Spells;

/// <summary>
/// The template of a spell's button: bright when the spell can be cast, dimmed when not, with a ring of light while it is chosen.
/// </summary>
internal sealed class SpellButtonTemplate : ViewTemplate<UiGameHudSpell>
{
    /// <summary>
    /// SpellButtonParts starts the dim cover with the same .5, so the two belong together.
    /// </summary>
    private const float Dimmed = .5f;
    private const float Grown = 1.1f;
    private const float TooltipWidth = 300;

    /// <summary>
    /// A key is a time in seconds and a value. A transition ends with the values with which the
    /// next state begins, or the button would jump: READY_TO_CHOSEN ends with glow 1 and size 1.1,
    /// just where CHOSEN starts. CHOSEN loops, so its glow also returns to 1 at the end.
    /// </summary>
    private static readonly ClipSet clips = new(
        State(HudSpellState.DEFAULT, .1f)
            .Fade("Body/Dim", (0, Dimmed))
            .Fade("Body/Glow", (0, 0))
            .Grow("Body", (0, Vector2.One))
            .Move("Body", (0, Vector2.Zero)),
        State(HudSpellState.READY, .1f).Fade("Body/Dim", (0, 0)).Fade("Body/Glow", (0, 0)).Grow("Body", (0, Vector2.One)),
        State(HudSpellState.CHOSEN, 1.2f, loops: true)
            .Fade("Body/Dim", (0, 0))
            .Fade("Body/Glow", (0, 1), (.6f, .6f), (1.2f, 1))
            .Grow("Body", (0, new(Grown))),
        State(HudSpellState.NOT_ENOUGH_RESOURCES, .35f)
            .Move(
                "Body",
                (0, Vector2.Zero),
                (.05f, new(-5, 0)),
                (.12f, new(5, 0)),
                (.19f, new(-4, 0)),
                (.26f, new(3, 0)),
                (.35f, Vector2.Zero)
            )
            .Fade("Body/Glow", (0, 0))
            .Fade("Body/Dim", (0, Dimmed)),
        State(HudSpellState.READY_TO_DEFAULT, .2f)
            .Fade("Body/Dim", (0, 0), (.2f, Dimmed))
            .Fade("Body/Glow", (0, 0))
            .Grow("Body", (0, Vector2.One)),
        State(HudSpellState.DEFAULT_TO_READY, .25f)
            .Fade("Body/Dim", (0, Dimmed), (.15f, 0))
            .Grow("Body", (0, Vector2.One), (.12f, new(1.06f)), (.25f, Vector2.One)),
        State(HudSpellState.READY_TO_CHOSEN, .15f)
            .Fade("Body/Glow", (0, 0), (.15f, 1))
            .Fade("Body/Dim", (0, 0))
            .Grow("Body", (0, Vector2.One), (.15f, new(Grown))),
        State(HudSpellState.CHOSEN_TO_READY, .15f)
            .Fade("Body/Glow", (0, 1), (.15f, 0))
            .Fade("Body/Dim", (0, 0))
            .Grow("Body", (0, new(Grown)), (.15f, Vector2.One)),
        Activation(HudSpellState.ACTIVATION_TO_DEFAULT).Fade("Body/Dim", (0, 0), (.25f, 0), (.5f, Dimmed)),
        Activation(HudSpellState.ACTIVATION_TO_READY).Fade("Body/Dim", (0, 0))
    );

    public override string path => "Prefabs/UI/spell_template";

    protected override SceneObject Build(Transform? parent)
    {
        SpellButtonParts parts = new(parent, flashes: true);
        // Flash exists because the parts were asked for with flashes. The group lets the pointer
        // through, so the lights can't take taps from the button.
        parts.top.transform.FindChild("Flash")!.sceneObject.Add(new CanvasGroup { alpha = 0, blocksPointer = false });
        Image tooltip = parts.top.transform.AddPicture("window/tooltip", TooltipWidth, 60, "Tooltip");
        // The tooltip begins at 64 + 18 = 82, which leaves 18 free above the button. Its height of
        // 60 is a start; the column below lets it grow with the text.
        tooltip.rectangle.Pin(new(0, 0), new(0, SpellButtonParts.Size + 18), new(TooltipWidth, 60));
        tooltip.sceneObject.Add(new Column { margins = new(16, 12), growsHigh = true });
        Label text = tooltip.transform.AddText(TextStyles.TooltipText with { Size = 15 }, wraps: true);
        parts.top.Add(
            new UiGameHudSpell
            {
                wind = parts.wind,
                earth = parts.earth,
                fire = parts.fire,
                water = parts.water,
                icon = parts.icon,
                far = parts.far,
                busy = parts.busy,
                input = parts.input,
                animator = parts.top.Add(new Animator { clips = clips }),
                tooltipObject = tooltip.sceneObject,
                tooltipText = text,
            }
        );
        return parts.top;
    }

    /// <summary>
    /// The clip's name is looked up in UiGameHudSpell.stateAnimations, so a state used here needs
    /// an entry there.
    /// </summary>
    private static Clip State(HudSpellState state, float seconds, bool loops = false) =>
        new(UiGameHudSpell.stateAnimations[state], seconds, loops);

    /// <summary>
    /// Holds what both activations share: the body swells from 1.1 to 1.22 and settles at 1, while
    /// the lights grow and fade out. The callers add the dim cover, since it ends at .5 for DEFAULT
    /// and at 0 for READY.
    /// </summary>
    private static Clip Activation(HudSpellState state) =>
        State(state, .5f)
            .Fade("Body/Glow", (0, 1), (.3f, 0))
            .Grow("Body", (0, new(Grown)), (.1f, new(1.22f)), (.3f, Vector2.One))
            .Grow("Flash", (0, Vector2.One), (.5f, new(2.4f)))
            .Fade("Flash", (0, 1), (.5f, 0));
}
