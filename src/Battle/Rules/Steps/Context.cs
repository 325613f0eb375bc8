using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Rules.Steps;

/// <summary>The state of a match's turns: which unit is at turn, which have died, and which team has won.</summary>
public class Context : ObjectUnderProfiler
{
    private const int NoTeam = -1;

    public int turn;
    public Match match = null!;
    public Unit? activeUnit;
    public Team? activeTeam;
    public Team? winner;

    /// <summary>Dead units whose deaths haven't been announced to the player yet.</summary>
    public List<Unit> deadUnits = [];
    public bool aiEnabled;
    public bool autoBattleEnabled;

    /// <summary>Whether the match is simulated out of sight, with the instant forms of the rules.</summary>
    public bool isSimulated;

    /// <summary>The team that lost before the end of the tutorial and is revived instead.</summary>
    public Team? teamToRevive;

    /// <summary>How far the battle's start has come: 1 regeneration, 2 elements, 3 the bonus of the first round.</summary>
    public int startSequenceIndex;

    public void Init(Match match)
    {
        this.match = match;
        match.team1.currentIndex = match.team2.currentIndex = 0;
        aiEnabled = true;
        (winner, activeUnit, activeTeam) = (null, null, null);
        deadUnits = [];
    }

    /// <summary>Makes a unit the active one. The cell on which it stands then affects it again.</summary>
    public void SetActiveUnit(Unit? unit)
    {
        (activeUnit, activeTeam) = (unit, unit?.team);
        if (unit is null)
        {
            OnActiveUnitCleared();
            return;
        }
        CurrentBattle.injection.SetActiveTeam(activeTeam);
        if (isSimulated)
            GameService.GameControl.ApplyCellPenaltyInstant(unit);
        else
            GameService.GameControl.ApplyCellPenalty(unit);
    }

    public void SetAiEnable(bool v) => aiEnabled = v;

    public void EnableAutoBattle() => autoBattleEnabled = true;

    public void TeamRevived() => teamToRevive = null;

    public bool IsAiUnitControl(Unit unit) =>
        !(unit.team.tutorialController && unit.team == match.team1) && aiEnabled && unit.isBot && unit.aiNode is not null;

    /// <summary>Registers a death. The caller must know that the unit is dead.</summary>
    public void SetUnitDead(Unit unit)
    {
        match.OnUnitDeath(unit);
        deadUnits.Add(unit);
        unit.team.RemoveUnitById(unit.id);
        WinConditionsCheck();
    }

    /// <summary>Decides whether the battle is won. When both sides have fallen at once, the first has won.</summary>
    public void WinConditionsCheck()
    {
        if (winner is not null)
            return;
        if (!match.team2.aliveUnits.Any())
            TryWinBattle(match.team1, match.team2);
        else if (!match.team1.aliveUnits.Any())
            TryWinBattle(match.team2, match.team1);
    }

    public void TryWinBattle(Team winTeam, Team loseTeam)
    {
        if (winTeam == match.team1 || CurrentBattle.injection.mainTutorialCompleted)
        {
            winner = winTeam;
            match.recorder?.Conclude(new StepEvent.TeamWon(winTeam.id));
            return;
        }
        teamToRevive = loseTeam;
        match.recorder?.Conclude(new StepEvent.TeamToRevive(loseTeam.id));
    }

    public ContextSave IngameSave()
    {
        ContextSave save = new()
        {
            turn = turn,
            activeUnit = activeUnit?.slotId ?? "",
            activeTeam = activeTeam?.id ?? NoTeam,
            winner = winner?.id ?? NoTeam,
            aiEnabled = aiEnabled,
            autoBattleEnabled = autoBattleEnabled,
            teamToRevive = teamToRevive?.id ?? NoTeam,
            startSequenceIndex = startSequenceIndex,
        };
        foreach (Unit dead in deadUnits)
            save.deadUnits.Add(dead.slotId);
        return save;
    }

    public void IngameLoad(MatchSave save)
    {
        ContextSave saved = save.context
            ?? new()
            {
                activeTeam = NoTeam,
                winner = NoTeam,
                teamToRevive = NoTeam,
            };
        turn = saved.turn;
        activeUnit = match.GetUnitBySlotId(saved.activeUnit);
        activeTeam = FindTeam(saved.activeTeam);
        winner = FindTeam(saved.winner);
        deadUnits = [];
        foreach (string slotId in saved.deadUnits)
            if (match.GetUnitBySlotId(slotId) is { } dead)
                deadUnits.Add(dead);
        aiEnabled = saved.aiEnabled;
        autoBattleEnabled = saved.autoBattleEnabled;
        teamToRevive = FindTeam(saved.teamToRevive);
        startSequenceIndex = saved.startSequenceIndex;
        WinConditionsCheck();
    }

    /// <summary>Called when no unit is active any more, so that its control can be released.</summary>
    protected virtual void OnActiveUnitCleared() { }

    private Team? FindTeam(int id) =>
        match.team1.id == id ? match.team1
        : match.team2.id == id ? match.team2
        : null;
}
