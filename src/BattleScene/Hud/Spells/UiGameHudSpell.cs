using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleView.Touch;
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Pointers;
using Control = Viruzurive.BattleScene.Controls.Control;

namespace Viruzurive.BattleScene.Hud.Spells;

/// <summary>A spell's button with all its states, and a tooltip while it is held.</summary>
public sealed class UiGameHudSpell : HudSpellButton
{
    private const string Hindered = "#FF9A8A",
        Promised = "#FFD98A";

    public static readonly IReadOnlyDictionary<HudSpellState, string> stateAnimations = new Dictionary<HudSpellState, string>
    {
        [HudSpellState.DEFAULT] = "skill_default_state",
        [HudSpellState.READY] = "skill_ready_state",
        [HudSpellState.CHOSEN] = "skill_chosen_state",
        [HudSpellState.NOT_ENOUGH_RESOURCES] = "skill_not-enough_resources",
        [HudSpellState.READY_TO_DEFAULT] = "skill_ready-default_transition",
        [HudSpellState.DEFAULT_TO_READY] = "skill_default-ready_transition",
        [HudSpellState.ACTIVATION_TO_DEFAULT] = "skill_activation-default",
        [HudSpellState.ACTIVATION_TO_READY] = "skill_activation-ready",
        [HudSpellState.READY_TO_CHOSEN] = "skill_ready-chosen_transition",
        [HudSpellState.CHOSEN_TO_READY] = "skill_chosen-ready_transition",
    };

    private const float FadesPerSecond = 5,
        Dimmed = .5f;

    private (int Fire, int Air, int Earth, int Water) explainedWith;
    private (Control? Control, int Change, Spell? Spell) asked;
    private bool reachesSomebody = true;

    public required Animator animator { get; init; }

    /// <summary>The sign over a spell that the unit could pay for but that reaches nobody.</summary>
    public required Image far { get; init; }

    /// <summary>The sign over a spell that could be cast, but not at this moment. One that is chosen meanwhile shines, and comes next.</summary>
    public required Image busy { get; init; }
    public required SceneObject tooltipObject { get; init; }
    public required Label tooltipText { get; init; }

    public HudSpellState state { get; private set; }

    public override void Init(Unit unit, Spell? spell)
    {
        SetActive(spell is not null);
        base.Init(unit, spell);
    }

    public override void Refresh()
    {
        base.Refresh();
        if (unit is null || spell is null)
            return;
        // The unit's elements may change while the tooltip is open, and the tooltip says which are missing.
        if (tooltipObject.active && explainedWith != (unit.fire, unit.air, unit.earth, unit.water))
            ShowTooltip();
        if (!spell.isUserControlled)
        {
            if (state != HudSpellState.DEFAULT)
                ActivateState(HudSpellState.DEFAULT);
            return;
        }
        if (unit == scene.context.activeUnit)
        {
            bool isReady = unit.CanUseSpell(spell) && !unit.IsSpellUsed(spell);
            if (state == HudSpellState.READY && !isReady)
                ActivateState(HudSpellState.READY_TO_DEFAULT);
            else if (state == HudSpellState.DEFAULT && isReady)
                ActivateState(HudSpellState.DEFAULT_TO_READY);
        }
        else if (state is HudSpellState.READY or HudSpellState.CHOSEN)
            ActivateState(HudSpellState.READY_TO_DEFAULT);
        SetGrayscaleEffectAmount(isUsed);
        ShowWhatAClickDoes();
    }

    public override void ActivateState(HudSpellState state)
    {
        this.state = state;
        if (state == HudSpellState.ACTIVATION_TO_DEFAULT)
            ShowActivationFire();
        // An invisible animator plays nothing and never reports an end, so the final state is set at once.
        if (animator.isActive)
            animator.Play(stateAnimations[state]);
        else
            Settle(stateAnimations[state]);
    }

    public void EventDefaultState() => state = HudSpellState.DEFAULT;

    public void EventReadyState() => state = HudSpellState.READY;

    public void EventChosenState() => state = HudSpellState.CHOSEN;

    /// <summary>Lights up the element of which the spell asks most.</summary>
    public void ShowActivationFire()
    {
        SpellCostView most = fire;
        foreach (SpellCostView other in (ReadOnlySpan<SpellCostView>)[water, earth, wind])
            if (other.cost > most.cost)
                most = other;
        foreach (SpellCostView each in (ReadOnlySpan<SpellCostView>)[fire, water, earth, wind])
            if (each.Activation is { } flash)
                flash.active = each == most;
    }

    public override void HideTooltip()
    {
        base.HideTooltip();
        tooltipObject.active = false;
    }

    protected override void Created()
    {
        base.Created();
        tooltipObject.active = false;
        animator.OnStateEnded += Settle;
    }

    protected override void ShowTooltip()
    {
        tooltipObject.active = true;
        explainedWith = (unit!.fire, unit.air, unit.earth, unit.water);
        string text = HudStyles.WithTitle(SpellsLocalizationHelper.GetSpellTooltipText(unit, spell!)),
            hindrance = SpellsLocalizationHelper.GetHindrance(unit, spell!);
        tooltipText.text =
            hindrance.Length > 0 ? $"{text}\n<color={Hindered}>{hindrance}</color>"
            : spell!.isUserControlled ? $"{text}\n<color={Promised}>{SpellsLocalizationHelper.DescribeClick(unit, spell)}</color>"
            : text;
        // The buttons shrink on narrow screens, but the tooltip's text must not.
        tooltipObject.transform.localScale = new(hud.transform.localToWorld.M11 / transform.localToWorld.M11);
    }

    protected override void HoldEnded()
    {
        if (!tutorialDisableTooltipAutohide)
            tooltipObject.active = false;
    }

    // Whether the spell reaches anybody is only asked again when the player has done something, since the answer is too dear for each
    // frame.
    private void ShowWhatAClickDoes()
    {
        bool isLit = state is HudSpellState.READY or HudSpellState.DEFAULT_TO_READY,
            isTaken = scene.context.control is ControlPlayer { takesSpells: true };
        if (isTaken && unit == scene.context.activeUnit && asked != (scene.context.control, scene.context.control!.changes, spell))
        {
            asked = (scene.context.control, scene.context.control.changes, spell);
            reachesSomebody = spell!.HasTargets(unit!);
        }
        Fade(far, isLit && !reachesSomebody ? 1 : 0);
        Fade(busy, isLit && !isTaken ? Dimmed : 0);
    }

    private void Fade(Image cover, float wanted)
    {
        if (cover.alpha == wanted)
            return;
        float step = world.time.delta * FadesPerSecond;
        cover.alpha = Math.Clamp(wanted, cover.alpha - step, cover.alpha + step);
    }

    protected override void EventTapBegin(InputTrigger trigger, PointerEventData data)
    {
        if (GetActive() && !tutorialDisableTooltipAutohide)
            tooltipObject.active = false;
    }

    // Sets the state that follows an animation: each transition ends in the state to which it leads.
    private void Settle(string animation)
    {
        if (animation != stateAnimations[state])
            return;
        switch (state)
        {
            case HudSpellState.DEFAULT_TO_READY or HudSpellState.CHOSEN_TO_READY or HudSpellState.ACTIVATION_TO_READY:
                EventReadyState();
                break;
            case HudSpellState.READY_TO_CHOSEN:
                EventChosenState();
                break;
            case HudSpellState.READY_TO_DEFAULT or HudSpellState.ACTIVATION_TO_DEFAULT or HudSpellState.NOT_ENOUGH_RESOURCES:
                EventDefaultState();
                break;
        }
    }
}
