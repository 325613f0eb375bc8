using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Controls.Player;
using Viruzurive.BattleScene.Status;

namespace Viruzurive.BattleScene.Controls;

/// <summary>How a turn of the player ends. Unless it was at once, he may press the button again before he notices.</summary>
public enum TurnEnd
{
    AtOnce,

    /// <summary>Later than he pressed the button, because something was still being shown.</summary>
    Late,
    ByItself,
}

/// <summary>
/// The end of the player's turn: by itself, when its time is up, or by the button, unless the player can't mean this turn or has forgotten
/// that something of it is left.
/// </summary>
public partial class ControlPlayer
{
    /// <summary>How long a press of the end button is ignored after a turn that ended late, since the player may still mean that turn.</summary>
    private const double HabitSeconds = 1.2;

    /// <summary>
    /// The same after a turn that ended by itself: the player was on his way to the button, and arrives when the next hero is at turn.
    /// </summary>
    private const double LongHabitSeconds = 3;

    /// <summary>
    /// How long the player must leave the end button alone after a press that was ignored: who goes on pressing hasn't noticed the new turn.
    /// </summary>
    private const double PauseSeconds = 1;

    /// <summary>Whether the player has done something with this unit, and so knows whose turn it is.</summary>
    private bool isNoticed;

    /// <summary>When the player was told what he would throw away.</summary>
    private double? askedTs;

    /// <summary>Whether the player knows that luck has given him steps, and is about to end the turn all the same.</summary>
    private bool leavesSteps;

    /// <summary>How the turn before this one has ended.</summary>
    public TurnEnd lastTurnEnd { get; private set; }

    /// <summary>Whether a press of the end button ends this turn now.</summary>
    public bool mayBeEnded => state is not (State.NOTHING or State.ON_HOLD) && !isMeantForLastTurn;

    private bool isMeantForLastTurn =>
        context.vainPressTs is { } pressed && scene.world.time.realNow - pressed < PauseSeconds || isWithinHabit;

    private bool isWithinHabit =>
        lastTurnEnd switch
        {
            TurnEnd.Late => seconds < HabitSeconds,
            TurnEnd.ByItself => !isNoticed && seconds < LongHabitSeconds
                || scene.uiManager.Notification.@short.Announces(context.activeUnit),
            _ => false,
        };

    /// <summary>Whether the turn may end by itself, because the unit can't do anything more.</summary>
    public bool TestAutoTurnEnd()
    {
        if (GameService.AvailableActionsHelper.IsDisabled(AvailableActionsHelper.Action.NEXT_TURN_AUTO))
            return false;
        Unit unit = this.unit;
        if (unit.dead)
            return true;
        if (unit.canMove || scene.playback.isShowing)
            return false;
        foreach (Spell spell in unit.spells)
            if (spell.isUserControlled && unit.CanUseSpell(spell) && !unit.IsSpellUsed(spell) && spell.HasTargets(unit))
                return false;
        return unit.team.spellBook?.CanCastAnySpell() != true;
    }

    /// <summary>
    /// Whether the unit had walked to its last step when luck gave it all of them back, and hasn't taken one since. Nobody expects that.
    /// </summary>
    public bool hasSecondWind =>
        state == State.WAIT
        && context.winner is null
        && allowedMovePath is null
        && unit is { luckRefilled: true, canMove: true } lucky
        && lucky.move >= lucky.speed;

    /// <summary>
    /// Tells the player, when he ends his turn, what he would throw away: a spell that still waits for its target, or a second wind. He is
    /// told once for each aim and once for the second wind, and a double click is one press.
    /// </summary>
    /// <returns>Whether he has to be told, so that the turn goes on.</returns>
    public bool AsksBeforeEnd()
    {
        bool isNews = current.isAiming ? askedTs is null : hasSecondWind && !leavesSteps;
        if (!isNews)
            return askedTs is { } asked && IsDoubleClick(asked);
        askedTs = scene.world.time.realNow;
        leavesSteps |= !current.isAiming;
        return true;
    }

    /// <summary>Ends the turn because its time is up.</summary>
    internal void RunOut()
    {
        BattleInjection.current?.HidePauseView();
        EndByItself();
    }

    /// <summary>Ends the turn without the player's asking for it.</summary>
    internal void EndByItself()
    {
        context.lastTurnEnd = TurnEnd.ByItself;
        NextRound();
    }

    /// <summary>Ends the turn.</summary>
    public void NextRound()
    {
        scene.uiGameHud.TurnEndInstant();
        Enter(new Holding(this));
    }
}
