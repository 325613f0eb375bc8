/*
 * Battle lesson tasks that narrow the controls to one action and wait for the player to do it.
 * AskTask.Act is the common course: it disables everything but the action, lets Restrict narrow it
 * further, activates the overriding control, runs WaitForPlayer and then gives control back. Each
 * task supplies the action and a WaitForPlayer that subscribes to a battle event, checks a flag
 * once per frame and unsubscribes. Some also subscribe in HandleUserActions to report the start of
 * the action, and undo this in IgnoreUserActions.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleScene.Status;

namespace Viruzurive.Metagame.Lessons.InBattle;

/// <summary>Allows only one action and waits until the player has done it.</summary>
public abstract class AskTask(IGameServicesProvider services) : LastingBattleTask(services)
{
    protected abstract AvailableActionsHelper.Action action { get; }

    protected override IEnumerator Act()
    {
        AvailableActionsHelper allowed = GameService.AvailableActionsHelper.DisableAll().EnableAction(action);
        ControlPlayerOverride control = new(scene);
        // Must come before the control is activated, so that the player never has the wider
        // choice.
        Restrict(allowed, control);
        scene.context.ActivateControl(control);
        yield return WaitForPlayer();
        // The override is replaced by the active unit's own logic, whether or not WaitForPlayer
        // ended early.
        scene.context.ActivateActiveUnitLogic(forceOverride: true);
        // The action just done is closed again, so the player can't repeat it before something
        // else enables it.
        GameService.AvailableActionsHelper.DisableAll();
        // Reached even when no start event came, so the task is reported as begun in that case
        // too.
        TellBegun();
    }

    /// <summary>
    /// Called after the one action is enabled and before the control takes effect; the default
    /// leaves the action unrestricted.
    /// </summary>
    protected virtual void Restrict(AvailableActionsHelper allowed, ControlPlayerOverride control) { }

    protected abstract IEnumerator WaitForPlayer();
}

[TutorialTask("Battle", "Ask Move Unit")]
public sealed class AskMoveUnitTask : AskTask
{
    private readonly List<IntVector2> movePath;
    private readonly bool showArrow;
    private readonly bool flipArrow;
    private bool unitMoved;

    /// <param name="parameters">The cells of the way, whether a hand shows it, whether the hand is mirrored.</param>
    public AskMoveUnitTask(IGameServicesProvider services, string parameters)
        : base(services)
    {
        string[] pieces = Split(parameters);
        if (pieces.Length < 2)
            pieces = ["0", "0"];
        (movePath, showArrow, flipArrow) = (ParseCells(pieces[..^2]), IsOn(pieces[^2]), IsOn(pieces[^1]));
    }

    protected override AvailableActionsHelper.Action action => AvailableActionsHelper.Action.CELL_TAP;

    public override void HandleUserActions()
    {
        // Subscribed before the base starts the task, so that a move can't begin unnoticed.
        battleLogicStatusProvider.MoveActionStartedEvent += TellBegun;
        base.HandleUserActions();
    }

    public override void IgnoreUserActions() => battleLogicStatusProvider.MoveActionStartedEvent -= TellBegun;

    protected override void Begin()
    {
        // The hand's way starts at the unit's own cell: a unit at U with the way A, B gives U, A,
        // B. Without an active player nothing is shown.
        if (showArrow && battleLogicStatusProvider.GetActivePlayer() is { } unit)
            battleLogicStatusProvider.TaskArrowEvent?.Invoke([unit.pos, .. movePath], flipArrow);
    }

    protected override void Restrict(AvailableActionsHelper allowed, ControlPlayerOverride control)
    {
        // The unit's own cell is allowed besides the way, so a way of 3 cells permits 4.
        allowed.cellPositions = [.. movePath, scene.context.activeUnit!.pos];
        control.DisableSpellActions();
        control.SetAllowedMovePath(movePath);
    }

    protected override IEnumerator WaitForPlayer()
    {
        battleLogicStatusProvider.OnUnitMoved += UnitMoved;
        // The event only sets a flag, since the coroutine can go on only when it is resumed, once
        // per frame.
        while (!unitMoved)
            yield return null;
        battleLogicStatusProvider.OnUnitMoved -= UnitMoved;
    }

    private void UnitMoved() => unitMoved = true;
}

/// <param name="parameters">The spell; without one any will do. It must need no choice of a target.</param>
[TutorialTask("Battle", "Ask To Use Spell")]
public sealed class AskUseSpellTask(IGameServicesProvider services, string parameters) : AskTask(services)
{
    private bool spellCasted;

    protected override AvailableActionsHelper.Action action => AvailableActionsHelper.Action.SPELL_TAP;

    public override void HandleUserActions()
    {
        battleLogicStatusProvider.SpellActionStartedEvent += TellBegun;
        base.HandleUserActions();
    }

    public override void IgnoreUserActions() => battleLogicStatusProvider.SpellActionStartedEvent -= TellBegun;

    protected override void Restrict(AvailableActionsHelper allowed, ControlPlayerOverride control)
    {
        // The spell is named to both the allowed actions and the control, and moving is shut off
        // separately.
        allowed.spells = [parameters];
        control.SetAllowedSpellId(parameters);
        control.DisableMoveActions();
    }

    protected override IEnumerator WaitForPlayer()
    {
        battleLogicStatusProvider.OnSpellCasted += SpellCasted;
        while (!spellCasted)
            yield return null;
        battleLogicStatusProvider.OnSpellCasted -= SpellCasted;
    }

    private void SpellCasted(string castedSpellId) => spellCasted = parameters.Length == 0 || parameters == castedSpellId;
}

/// <param name="parameters">The spell whose button is to be held.</param>
[TutorialTask("Battle", "Ask To Hold On Spell")]
public sealed class AskSpellHoldTask(IGameServicesProvider services, string parameters) : AskTask(services)
{
    /// <summary>Seconds for which the spell's description stays after the button has been let go.</summary>
    private const float cooldownTime = 1;

    /// <summary>
    /// The start and the completion of the hold are separate flags, because WaitForPlayer reports
    /// the beginning between them.
    /// </summary>
    private bool spellHoldStarted;
    private bool spellHolded;

    protected override AvailableActionsHelper.Action action => AvailableActionsHelper.Action.SPELL_HOLD;

    public override void HandleUserActions()
    {
        battleLogicStatusProvider.SpellHoldActionStartedEvent += SpellHoldStarted;
        base.HandleUserActions();
    }

    public override void IgnoreUserActions() => battleLogicStatusProvider.SpellHoldActionStartedEvent -= SpellHoldStarted;

    protected override void Restrict(AvailableActionsHelper allowed, ControlPlayerOverride control)
    {
        allowed.spells = [parameters];
        // Casting is disabled along with moving; only the hold remains, through the allowed
        // action.
        control.DisableSpellActions();
        control.DisableMoveActions();
    }

    protected override IEnumerator WaitForPlayer()
    {
        Unit unit = scene.context.activeUnit!;
        // If the unit lacks the spell or the display has no button for it, the wait ends at once
        // instead of hanging the lesson. Nothing has been subscribed in this method yet, so there
        // is nothing to undo.
        if (unit.GetSpellById(parameters) is not { } spell || scene.uiGameHud.playerTeam.GetSpellView(spell) is not { } button)
            yield break;
        // The description would otherwise hide by itself; HideTooltip at the end makes up for
        // this.
        button.TutorialDisableTooltipAutohide();
        (spellHoldStarted, spellHolded) = (false, false);
        // The start handler is attached since HandleUserActions, so the flags have to be cleared
        // before this call, or a start that it reports would be wiped out.
        button.input.TellAnew();
        battleLogicStatusProvider.OnSpellHolded += SpellHolded;
        // Whoever clicks the button instead of pointing at it is told about the spell all the same.
        battleLogicStatusProvider.OnElseTapped += button.input.TellAnew;
        while (!spellHoldStarted)
            yield return null;
        // Once the hold has started, other taps need no longer prompt the button.
        battleLogicStatusProvider.OnElseTapped -= button.input.TellAnew;
        TellBegun();
        while (!spellHolded)
            yield return null;
        battleLogicStatusProvider.OnSpellHolded -= SpellHolded;
        yield return Wait.Seconds(cooldownTime);
        button.HideTooltip();
    }

    /// <summary>
    /// With |= a later hold of another spell can't take back a match already made.
    /// </summary>
    private void SpellHoldStarted(string spellId) => spellHoldStarted |= IsMeant(spellId);

    private void SpellHolded(string spellId) => spellHolded |= IsMeant(spellId);

    private bool IsMeant(string spellId) => parameters.Length == 0 || parameters == spellId;
}

[TutorialTask("Battle", "Ask Turn End")]
public sealed class AskTurnEndTask(IGameServicesProvider services) : AskTask(services)
{
    private bool turnChanged;

    protected override AvailableActionsHelper.Action action => AvailableActionsHelper.Action.NEXT_TURN;

    protected override IEnumerator WaitForPlayer()
    {
        // The wait ends with the turn sequence, while the tap on the button only reports the
        // beginning. Both handlers are detached after the loop.
        battleLogicStatusProvider.OnNextTurnSequenceEnd += TurnChanged;
        battleLogicStatusProvider.OnNextTurnButtonTap += TellBegun;
        while (!turnChanged)
            yield return null;
        battleLogicStatusProvider.OnNextTurnSequenceEnd -= TurnChanged;
        battleLogicStatusProvider.OnNextTurnButtonTap -= TellBegun;
    }

    private void TurnChanged() => turnChanged = true;
}
