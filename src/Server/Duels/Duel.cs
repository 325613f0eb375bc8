using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Battle.Simulation;
using Viruzurive.Player.Arenas.Draft;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.SpellBook;

namespace Viruzurive.Server.Duels;

/// <summary>The bonus that a gate gives to its defenders.</summary>
public sealed record GateBonus(IDefendersBonus bonus, int level, IDefendersBonusLevelImprovements improvements)
{
    /// <returns>The gate's bonus; none if this game doesn't have that bonus or level.</returns>
    public static GateBonus? Find(IDefendersBonusesConfig config, string bonusId, int level) =>
        config.All().FirstOrDefault(bonus => bonus.id == bonusId) is { } found && level >= 1 && level <= found.upgradeLevelsTotal
            ? new(
                new DefendersBonusesRepository.DefendersBonus(found.id, found.affectedRaceId, found.affectedKindredId),
                level,
                found.GetLevelSettings(level)
            )
            : null;

    public bool Reaches(IHero hero) =>
        (bonus.kindredId.Length == 0 || hero.heroKindred?.id == bonus.kindredId)
        && (bonus.raceId.Length == 0 || hero.heroRace?.id == bonus.raceId);
}

/// <summary>The spells that an attacker may cast from his book, with their levels.</summary>
public sealed record SpellPages(ISpellBookRepository pages, IReadOnlyDictionary<string, int> levels);

/// <summary>A duel that nobody watches. It follows the game's own rules, with bots on both sides, and the first team attacks.</summary>
/// <param name="bonus">The bonus of the gate; none for a gate without one.</param>
/// <param name="rule">The special rule of the week; none in a week without one.</param>
/// <param name="mostRounds">The number of rounds after which the attackers have lost if they haven't won.</param>
/// <param name="book">The attackers' spells; none for attackers without a spell book.</param>
public sealed class Duel(
    IReadOnlyList<Duelist> attackers,
    IReadOnlyList<Duelist> defenders,
    GateBonus? bonus,
    IColliseumModifier? rule,
    int mostRounds,
    SpellPages? book = null
) : IBattleInjection
{
    private int unitsTotal;

    public WindowlessBattle Fight(string map, int seed)
    {
        BotBattle battle = Begin(map, seed);
        WindowlessBattle result = BotBattles.Play(battle);
        battle.Release();
        return result;
    }

    /// <summary>Describes the duel as a level that the battle's rules can load.</summary>
    public LevelConfig SetUp(string map) =>
        new()
        {
            levelName = map,
            player = [.. attackers.Select(static hero => hero.id)],
            enemy = [.. defenders.Select(static hero => hero.id + WarmodeUnit.OtherPlayersHero)],
        };

    public BotBattle Begin(string map, int seed)
    {
        unitsTotal = 0;
        BotBattle battle = BotBattles.Begin(SetUp(map), seed, this);
        // The week's rule may have set a limit of its own, which is kept.
        if (battle.match.roundOfLoss < 1)
            battle.match.SetRoundsToLose(mostRounds);
        return battle;
    }

    public IBattleParticipant? GetParticipantBy(string heroId) =>
        heroId.EndsWith(WarmodeUnit.OtherPlayersHero, StringComparison.Ordinal)
            ? Find(defenders, heroId.AsSpan(0, heroId.Length - WarmodeUnit.OtherPlayersHero.Length))
            : Find(attackers, heroId);

    public bool IsHeroBot(bool isBot, Team team) => true;

    public int GetSpellBookSpellLevel(string spellId) => book?.levels.GetValueOrDefault(spellId) ?? 0;

    public int? GetSpellUpgradeValue(string spellId, int level) => book?.pages.GetSpellUpgradeValue(spellId, level);

    public void RegisterBattleUnit(Unit unit)
    {
        if (bonus is not null && unit.team == unit.team.match.team2)
            PvpDefendersRpgModsProvider.Apply(bonus.bonus, bonus.improvements, unit);
        if (++unitsTotal == attackers.Count + defenders.Count)
            rule?.Apply(unit.team.match);
    }

    private static Duelist? Find(IReadOnlyList<Duelist> team, ReadOnlySpan<char> id)
    {
        foreach (Duelist hero in team)
            if (id.SequenceEqual(hero.id))
                return hero;
        return null;
    }
}
