using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleScene.Selection;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.BattleScene.Status;
using Viruzurive.BattleView.Stats;
using Viruzurive.BattleView.Touch;
using Viruzurive.Common.Texts;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.BattleScene.Hud.Spells;

/// <summary>The button of one spell.</summary>
public interface IUiGameHudSpell
{
    /// <summary>The unit that would cast the spell.</summary>
    Unit? unit { get; }
    Spell? spell { get; }
    InputTrigger input { get; }
    SceneObject rootObject { get; }

    /// <summary>A lesson keeps the tooltip open. The button casts nothing meanwhile.</summary>
    bool tutorialDisableTooltipAutohide { get; }

    void Init();
    void Init(Unit unit, Spell? spell);

    /// <summary>Shows what the caster can do now.</summary>
    void Refresh();
    void Release();
    void SetActive(bool active);
    bool IsActive();
    void ActivateState(HudSpellState state);
    void TutorialDisableTooltipAutohide();
    void HideTooltip();
}

/// <summary>
/// The base of both kinds of spell buttons: shows icon and costs, casts on a tap, and shows the spell's reach while held.
/// </summary>
public abstract class HudSpellButton : HudPart, IUiGameHudSpell
{
    private bool isHeld;
    private bool grayscaleEnabled;

    public required SpellCostView wind { get; init; }
    public required SpellCostView earth { get; init; }
    public required SpellCostView fire { get; init; }
    public required SpellCostView water { get; init; }
    public required Image icon { get; init; }
    public required InputTrigger input { get; init; }

    public Unit? unit { get; private set; }
    public Spell? spell { get; private set; }
    public SceneObject rootObject => sceneObject;
    public bool tutorialDisableTooltipAutohide { get; private set; }

    protected bool isUsed => unit is not null && spell is not null && unit == scene.context.activeUnit && unit.IsSpellUsed(spell);

    public void Init()
    {
        if (input.isHeard)
            return;
        input.EventTapBegin += EventTapBegin;
        input.EventTap += EventTap;
        input.EventLetGoBeside += _ => scene.status.ElseTapped(); // many first drag a spell onto whom it shall hit
        input.EventHold += EventHold;
        input.EventHoldEnd += EventPointerExit;
        input.EventPointerExit += EventPointerExit;
    }

    public virtual void Init(Unit unit, Spell? spell)
    {
        // A tooltip that is open under a resting mouse belongs to the previous spell, so it is closed.
        if (spell != this.spell || unit != this.unit)
            EventPointerExit(input);
        (this.unit, this.spell) = (unit, spell);
        if (spell is null)
            return;
        icon.sprite = scene.uiManager.pictures.Find(spell.icon);
        icon.sceneObject.active = icon.sprite is not null;
        icon.SetNativeSize();
        wind.Show(spell.air(unit));
        fire.Show(spell.fire(unit));
        earth.Show(spell.earth(unit));
        water.Show(spell.water(unit));
    }

    public virtual void Refresh()
    {
        if (unit is null || spell is null)
            return;
        // Where a lesson tells nothing about spells, a slow press means the spell itself.
        input.holdEnabled = !GameService.AvailableActionsHelper.IsDisabled(AvailableActionsHelper.Action.SPELL_HOLD);
        UnitUiStats seen = scene.uiStats.Get(unit);
        wind.Compare(seen.air);
        fire.Compare(seen.fire);
        earth.Compare(seen.earth);
        water.Compare(seen.water);
    }

    public void Release()
    {
        EventPointerExit(input);
        (unit, spell) = (null, null);
        input.DropListeners();
    }

    public void SetActive(bool active) => sceneObject.active = active;

    public bool IsActive() => sceneObject.active;

    public bool GetActive() => unit is not null && spell is not null;

    public abstract void ActivateState(HudSpellState state);

    public void TutorialDisableTooltipAutohide() => tutorialDisableTooltipAutohide = true;

    public virtual void HideTooltip() => tutorialDisableTooltipAutohide = false;

    public void UseSpell()
    {
        SceneContext context = scene.context;
        if (tutorialDisableTooltipAutohide || unit is null || spell is null || unit.team != context.activeTeam)
            return;
        HideTooltip();
        if (hud.IsPreview())
        {
            context.ReleasePreview();
            return;
        }
        if (context.IsAiUnitControl(unit))
            return;
        if (spell.isUserControlled)
            context.OnUseSpell(unit, spell);
        else
            new InfoPopupSequence(Localization.Loc("notify_automatic_spell", Localization.Dir.ui)).Start();
    }

    protected override void Created() => Init();

    protected override void Frame() => Refresh();

    protected virtual void EventTapBegin(InputTrigger trigger, PointerEventData data) { }

    protected virtual void ShowTooltip() { }

    protected virtual void HoldEnded() { }

    protected void SetGrayscaleEffectAmount(bool value)
    {
        if (value == grayscaleEnabled)
            return;
        grayscaleEnabled = value;
        icon.effectAmount = value ? 1 : 0;
    }

    private void EventTap(InputTrigger trigger)
    {
        // The HUD takes no input during a cast or while the camera glides, but a choice made then isn't lost.
        bool isTaken = hud.InputEnabled || scene.gameCamera.isGliding || scene.context.control is ControlPlayer { isActing: true };
        if (!MayBe(AvailableActionsHelper.Action.SPELL_TAP))
            scene.status.ElseTapped();
        else if (isTaken)
            UseSpell();
    }

    private void EventHold(InputTrigger trigger)
    {
        if (!MayBe(AvailableActionsHelper.Action.SPELL_HOLD))
            return;
        isHeld = true;
        SelectionManager.ShowAttackArea(unit!, spell);
        SelectionManager.ShowTargets(unit!, spell!.GetReached(unit!));
        scene.status.SpellHoldActionStarted(spell!.id);
        ShowTooltip();
    }

    // A mouse stays over the button when it is let go, a finger doesn't.
    private void EventPointerExit(InputTrigger trigger)
    {
        if (!isHeld || unit is null || spell is null)
            return;
        isHeld = false;
        SelectionManager.ShowAttackArea(unit, null);
        SelectionManager.ShowTargets(unit, []);
        (scene.context.control as ControlPlayer)?.ShowMarks();
        scene.status.SpellHolded(spell.id);
        HoldEnded();
    }

    private bool MayBe(AvailableActionsHelper.Action action) =>
        GetActive() && !GameService.AvailableActionsHelper.IsDisabled(action) && !GameService.AvailableActionsHelper.TestSpell(spell!.id);
}
