using Viruzurive.Battle.Rules.Buffs;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Saves;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Tokens;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Logging;

namespace Viruzurive.Battle.Rules.Matches;

/// <summary>The whole state of one battle. A copy can be played forward without touching it.</summary>
public sealed class Match(PoolHolder poolHolder, RandomGenerator randomGenerator) : ObjectUnderProfiler
{
    private const string FirstTeamName = "Player team";
    private const string SecondTeamName = "Enemy team";

    public IdCounters ids;
    private bool isIdle;

    /// <summary>
    /// Whether this is a copy for looking ahead. What happens in it is never reported to the code that started the battle.
    /// </summary>
    public bool isCopy { get; private init; }
    public RandomGenerator randomGenerator { get; set; } = randomGenerator;
    public PoolHolder poolHolder { get; set; } = poolHolder;
    public Ground ground { get; set; } = null!;

    /// <summary>The player's team.</summary>
    public Team team1 { get; set; } = null!;
    public Team team2 { get; set; } = null!;
    public int startTeamId { get; set; }

    /// <summary>By how much health changes at the start of every round; 0 for none.</summary>
    public int roundStartHpBonus { get; set; }

    /// <summary>The round in which the battle is lost when the active team comes to it; below 1 there is no limit.</summary>
    public int roundOfLoss { get; set; } = -1;
    public int turnStartElementsBonus { get; set; }
    public int lastShownRound { get; set; }

    /// <summary>The last round whose written talk has been heard to its end, counted from 1; 0 for none.</summary>
    public int toldRound { get; set; }
    public bool winProcessed { get; set; }

    /// <summary>The recorder of all that happens while a step is taken. Copies have none.</summary>
    public StepRecorder? recorder { get; set; }

    public UnitSequence units => new(team1.units, team2.units, aliveOnly: false);
    public UnitSequence aliveUnits => new(team1.units, team2.units, aliveOnly: true);

    public IEnumerable<Team> teams
    {
        get
        {
            yield return team1;
            yield return team2;
        }
    }

    public void CreateGround(GroundJson src, string mapName)
    {
        StatFactory statFactory = new();
        ground = new(src, mapName, this);
        team1 = new(this, FirstTeamName, statFactory);
        team2 = new(this, SecondTeamName, statFactory);
    }

    public Unit? GetUnitById(int id) => team1.GetUnitById(id) ?? team2.GetUnitById(id);

    /// <summary>Finds the unit of this match that stands for a unit of a copy, or of the match that this is a copy of.</summary>
    public Unit? GetUnitById(Unit? clone) => clone is null ? null : GetUnitById(clone.id);

    /// <summary>Finds a unit by its slot, first among the living, then among the dead.</summary>
    public Unit? GetUnitBySlotId(string slotId) =>
        FindIn(team1.units, slotId) ?? FindIn(team2.units, slotId) ?? FindIn(team1.deadUnits, slotId) ?? FindIn(team2.deadUnits, slotId);

    public Token? GetTokenById(int id)
    {
        foreach (GroundCell cell in ground.cells)
            if (cell.token is { } token && token.id == id)
                return token;
        return null;
    }

    public Token CreateToken(TokenProperties tokenProperties) => poolHolder.token.GetFromPool<Token>()!.Init(tokenProperties, this);

    public void RemoveToken(int id)
    {
        if (GetTokenById(id) is { } token)
            RemoveToken(token);
    }

    /// <param name="taker">The unit that receives what the token gives; none when the token is lost.</param>
    public void RemoveToken(Token token, Unit? taker = null)
    {
        recorder?.TokenGone(token, taker);
        token.cell?.SetToken(null);
        token.Release();
    }

    public void SetStartTeam(Team startTeam) => startTeamId = startTeam.id;

    public void SetRoundsToLose(int rounds) => roundOfLoss = rounds;

    public void SetRoundStartHpBonus(int bonus) => roundStartHpBonus = bonus;

    public void SetTurnStartElementsBonus(int bonus) => turnStartElementsBonus = bonus;

    /// <summary>
    /// Works out all bonuses of all units anew. Each pass ends for all units before the next begins, since units give bonuses to each
    /// other.
    /// </summary>
    public void RecalculateBonuses()
    {
        using StepRecorder.Reason? because = recorder?.Because(StatCause.Bonuses);
        foreach (Unit unit in aliveUnits)
            unit.upgrade.FlashMods();
        foreach (Unit unit in aliveUnits)
            unit.ApplyPassiveStatsIncreases();
        foreach (Unit unit in aliveUnits)
            unit.ApplyPassiveMods();
        foreach (Unit unit in aliveUnits)
            unit.ApplyMatchMod();
        foreach (Unit unit in aliveUnits)
            unit.upgrade.ApplyStats();
    }

    public void OnUnitDeath(Unit unit) => RecalculateBonuses();

    public void OnUnitMoved() => RecalculateBonuses();

    /// <summary>Whether a new round must be announced: true once for every round, when both teams have come to it.</summary>
    public bool NeedNewRoundShow()
    {
        if (team1.round != team2.round || team1.round == lastShownRound)
            return false;
        lastShownRound = team1.round;
        return true;
    }

    /// <param name="deep">The copy gets pools and a random sequence of its own, so that another thread may play it.</param>
    public Match Clone(bool deep)
    {
        PoolHolder pools = deep ? new() : poolHolder;
        Match copy = pools.TakeCopy() ?? new(pools, randomGenerator) { isCopy = true };
        copy.CopyFrom(this, deep ? new() : randomGenerator);
        return copy;
    }

    public void Release()
    {
        if (isCopy)
        {
            // A copy released twice would be handed out twice, and two battles would share it.
            if (isIdle)
                throw new InvalidOperationException("This copy of a match has been released before.");
            isIdle = true;
            poolHolder.ReturnCopy(this);
            return;
        }
        ground.Release();
        team1.Release();
        team2.Release();
        poolHolder.Release();
    }

    public MatchSave IngameSave() =>
        new()
        {
            uniqIdIndexTokens = ids.nextToken,
            uniqIdIndexTeam = ids.nextTeam,
            uniqIdIndexUnits = ids.nextUnit,
            ground = ground.IngameSave(),
            team1 = team1.IngameSave(),
            team2 = team2.IngameSave(),
            startTeamId = startTeamId,
            roundStartHpBonus = roundStartHpBonus,
            roundOfLoss = roundOfLoss,
            turnStartElementsBonus = turnStartElementsBonus,
            lastShownRound = lastShownRound,
            toldRound = toldRound,
        };

    /// <summary>Restores the match's own values from a save; its units are restored separately.</summary>
    public void IngameLoad(MatchSave s)
    {
        foreach (TokenSave saved in s.ground?.tokens ?? [])
        {
            if (GameService.TokenManager.GetById(saved.tokenId) is { } kind)
                CreateToken(kind).IngameLoad(saved);
            else
                Log.Error($"Match.IngameLoad ~ unable to find token [{saved.tokenId}]");
        }
        startTeamId = s.startTeamId;
        roundStartHpBonus = s.roundStartHpBonus;
        roundOfLoss = s.roundOfLoss;
        turnStartElementsBonus = s.turnStartElementsBonus;
        lastShownRound = s.lastShownRound;
        toldRound = s.toldRound;
        ids = new()
        {
            nextTeam = s.uniqIdIndexTeam,
            nextUnit = s.uniqIdIndexUnits,
            nextToken = s.uniqIdIndexTokens,
        };
    }

    private void CopyFrom(Match source, RandomGenerator generator)
    {
        isIdle = false;
        randomGenerator = generator;
        (ids, startTeamId, roundStartHpBonus, roundOfLoss) = (source.ids, source.startTeamId, source.roundStartHpBonus, source.roundOfLoss);
        turnStartElementsBonus = source.turnStartElementsBonus;
        (lastShownRound, toldRound) = (source.lastShownRound, source.toldRound);
        winProcessed = source.winProcessed;
        if (ground is null)
        {
            ground = source.ground.Clone(this);
            team1 = source.team1.Clone(this);
            team2 = source.team2.Clone(this);
        }
        else
        {
            source.ground.CloneInto(ground);
            source.team1.CloneInto(team1);
            source.team2.CloneInto(team2);
        }
        Relink(team1);
        Relink(team2);
        ground.RelinkTitans(source.ground, this);
    }

    /// <summary>Makes the buffs of a copied team name the units of the copy. Until then they name those of the original.</summary>
    private void Relink(Team team)
    {
        foreach (Unit unit in team.units)
        foreach (Buff buff in unit.buffs)
        {
            buff.caster = GetUnitById(buff.caster);
            buff.target = GetUnitById(buff.target);
        }
    }

    private static Unit? FindIn(List<Unit> units, string slotId)
    {
        foreach (Unit unit in units)
            if (unit.slotId == slotId)
                return unit;
        return null;
    }
}
