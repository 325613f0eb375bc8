using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Controls.Player;
using Viruzurive.BattleScene.Status;

namespace Viruzurive.BattleScene.Controls;

/// <summary>How the player's turn ends: by the button, by itself, or when its time is up.</summary>
public partial class ControlPlayer
{
    /// <summary>How long a press of the end button still belongs to the turn right before, when that one ended by itself.</summary>
    private const double LatePressSeconds = 1.5;

    /// <summary>How long a press of the end button is still the second one of a double click that has ended the turn right before.</summary>
    private const double SecondPressSeconds = .5;

    private double mayBeEndedFrom;

    /// <summary>Whether a press of the end button ends this turn now. A hero who is sent off arrives before.</summary>
    public bool mayBeEnded => state != State.ON_HOLD && !isActing && scene.world.time.seenNow >= mayBeEndedFrom;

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
        return scene.match.team1.spellBook?.CanCastAnySpell() != true;
    }

    /// <summary>
    /// Whether the unit had walked to its last step when luck gave it all of them back, and hasn't taken one since. Nobody expects that.
    /// </summary>
    public bool hasSecondWind =>
        state == State.WAIT
        && context.winner is null
        && allowedMovePath is null
        && unit is { luckRefilled: true, canMove: true } lucky
        && lucky.move >= lucky.speed
        && scene.match.ground.cells.Any(MayStepTo);

    /// <summary>Whoever wanted to end the turn right before, and was slower than that or clicked twice, doesn't lose this one.</summary>
    private void IgnoreLatePresses()
    {
        if (context.endedTurn is { } last && last.Turn == context.turn - 1)
            mayBeEndedFrom = scene.world.time.seenNow + (last.ByItself ? LatePressSeconds : SecondPressSeconds);
        context.endedTurn = null;
    }

    /// <summary>Ends the turn because its time is up.</summary>
    internal void RunOut()
    {
        BattleInjection.current?.HidePauseView();
        EndByItself();
    }

    /// <summary>Ends the turn without the player's press, as when the unit can't do anything more.</summary>
    internal void EndByItself()
    {
        context.endedTurn = (context.turn, ByItself: true);
        NextRound();
    }

    /// <summary>Ends the turn.</summary>
    public void NextRound()
    {
        scene.uiGameHud.TurnEndInstant();
        Enter(new Holding(this));
    }
}
