using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Player.Arenas;

/// <summary>
/// A run from wave to wave, as it is kept: who fights, how he stands, and how far he has come. It needs neither a window nor a town.
/// </summary>
public abstract class LadderRun(IArenaModeStorage storage, string eventId) : ObjectUnderProfiler
{
    public abstract int teamSize { get; }

    /// <summary>The ids of the team's heroes, in the order in which they were chosen.</summary>
    public abstract IReadOnlyList<string> team { get; }

    /// <summary>The heroes of the team who can still fight.</summary>
    public virtual IEnumerable<string> standing => team;

    /// <summary>How many waves are won; -1 without a run.</summary>
    public int wave => storage.GetCurrentWave(eventId);

    /// <summary>Whether nobody of the team is left: the run is lost, even if the game was closed before it could say so.</summary>
    public abstract bool isBeaten { get; }

    /// <summary>Whether the team can no longer be changed: it is fixed after the first victory.</summary>
    public bool isTeamFixed => wave > 0 && team.Count > 0;

    protected string eventId { get; } = eventId;

    public static LadderRun Of(IArenaModeStorage storage, string eventId) =>
        storage switch
        {
            ISurvivalStorage survival => new SurvivalRun(survival, eventId),
            IOneVsOneStorage duel => new OneVsOneRun(duel, eventId),
            _ => throw new ArgumentException($"{storage.GetType().Name} keeps no ladder."),
        };

    public abstract void Add(string heroId);
    public abstract void Remove(string heroId);

    /// <returns>The hero's health; -1 for a hero who is well.</returns>
    public virtual int GetHealth(string heroId) => -1;

    public abstract void SetHealth(string heroId, int health);

    /// <summary>Brings a new battle into the state in which the last wave has left the field.</summary>
    public virtual void Restore(Match match) { }

    /// <summary>
    /// Forgets a wave that can't go on through no fault of the player's: whoever fell in it stands again. Nobody knows any more how hurt he
    /// was before, so he is well. A wave in which all had fallen stays lost. The town leads the player back to the run, or to its prizes.
    /// </summary>
    /// <param name="fighters">Those who began it, where wounds last.</param>
    public void TakeBackWave(IReadOnlyCollection<string> fighters)
    {
        string[] fallen = [.. fighters.Where(heroId => GetHealth(heroId) == 0)];
        if (fallen.Length < fighters.Count)
            foreach (string heroId in fallen)
                SetHealth(heroId, -1);
        if (isBeaten)
            storage.SetJustFinished(eventId, true);
        else
            storage.SetJustSaved(eventId, true);
    }

    /// <summary>Saves a won wave, so that the player can stop and go on from here.</summary>
    /// <param name="active">The unit whose turn the victory ends.</param>
    public void WinWave(Match match, Unit? active)
    {
        if (active is not null && active.team.isPlayers)
            GameService.GameControl.RestoreUnitStats(active);
        storage.SetJustSaved(eventId, true);
        storage.SetCurrentWave(eventId, wave + 1);
        Keep(match);
    }

    protected abstract void Keep(Match match);
}

/// <summary>A run with three heroes, who keep their wounds and their places.</summary>
public sealed class SurvivalRun(ISurvivalStorage storage, string eventId) : LadderRun(storage, eventId)
{
    public override int teamSize => 3;
    public override IReadOnlyList<string> team => storage.GetAttackTeamHeroes(eventId);
    public override IEnumerable<string> standing => team.Where(heroId => GetHealth(heroId) != 0);
    public override bool isBeaten => !storage.IsEventCanBeContinued(eventId);

    public override void Add(string heroId)
    {
        if (!team.Contains(heroId))
            storage.AddAttackTeamHero(eventId, heroId);
    }

    public override void Remove(string heroId) => storage.RemoveAttackTeamHero(eventId, heroId);

    public override int GetHealth(string heroId) => storage.GetHeroHealth(eventId, heroId);

    public override void SetHealth(string heroId, int health) => storage.SaveHeroHealth(eventId, heroId, health);

    public override void Restore(Match match)
    {
        foreach (Unit unit in match.team1.aliveUnits)
        {
            if (storage.GetHeroMovePoints(eventId, unit.name) is >= 0 and int movePoints)
                unit.move = movePoints;
            if (match.ground.GetCell(storage.GetHeroPosX(eventId, unit.name), storage.GetHeroPosY(eventId, unit.name)) is { } cell)
                Return(unit, cell);
        }
    }

    protected override void Keep(Match match)
    {
        foreach (Unit unit in match.team1.aliveUnits)
        {
            SetHealth(unit.name, unit.hp);
            storage.SaveHeroMovePoints(eventId, unit.name, unit.move);
            storage.SaveHeroPosX(eventId, unit.name, unit.pos.x);
            storage.SaveHeroPosY(eventId, unit.name, unit.pos.y);
        }
    }

    /// <summary>
    /// Puts a unit back on its cell. Another unit there moves beside it; when there is no room, both stay where they are.
    /// </summary>
    private static void Return(Unit unit, GroundCell cell)
    {
        if (cell.unit == unit)
            return;
        if (cell.unit is { } other)
        {
            if (GameService.MapLoader.GetSpawnPosBeside(cell, cell.ground) is not { } free)
                return;
            other.SetPos(free.pos);
        }
        if (!cell.IsEmpty())
            return;
        if (cell.token is { } token)
            unit.team.match.RemoveToken(token);
        unit.SetPos(cell.pos);
    }
}

/// <summary>A run with one hero, who begins each wave unhurt.</summary>
public sealed class OneVsOneRun(IOneVsOneStorage storage, string eventId) : LadderRun(storage, eventId)
{
    public override int teamSize => 1;
    public override IReadOnlyList<string> team => storage.GetAttackTeamHero(eventId) is { Length: > 0 } heroId ? [heroId] : [];
    public override bool isBeaten => storage.GetHeroHealth(eventId) == 0;

    public override void Add(string heroId) => storage.SetAttackTeamHero(eventId, heroId);

    public override void Remove(string heroId) => storage.SetAttackTeamHero(eventId, "");

    public override void SetHealth(string heroId, int health) => storage.SetHeroHealth(eventId, health);

    protected override void Keep(Match match)
    {
        foreach (Unit unit in match.team1.aliveUnits)
        {
            storage.SetHeroHealth(eventId, unit.hp);
            storage.SetHeroMovePoints(eventId, unit.move);
        }
    }
}
