/*
 * Fights one battle between two teams of duelists and tells whether the attackers won. IsWon
 * builds the level, begins the battle with this object as its injection and plays it to the end.
 * Meanwhile the simulation asks here for fighters and spells and registers its units, which is
 * where the defenders' bonus and the house rule are put on them.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Battle.Simulation;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.SpellBook;

namespace Viruzurive.Bench.Duels;

/// <summary>What helps those who defend: whom it reaches, and what they get.</summary>
internal sealed record Bonus(string Id, int Level, Kindred.Name Kindred, Kindred.Name Race, UnitRpgParamMod[] Gives)
{
    /// <summary>
    /// A value of 0 stands for anyone, and both conditions must hold, so a bonus with both at 0
    /// reaches every unit.
    /// </summary>
    public bool Reaches(Kindred.Name kindred, Kindred.Name race) => (Kindred is 0 || Kindred == kindred) && (Race is 0 || Race == race);
}

/// <summary>What holds for both sides this week.</summary>
internal sealed record HouseRule(string Type, string Stat, bool IsFixed, int Value);

/// <summary>The player's spell book.</summary>
internal sealed record Book(ISpellBookRepository Pages, Dictionary<string, int> Levels);

/// <summary>A duel by the game's own rules, bots on both sides. The first team attacks.</summary>
internal sealed class Duel(Duelist[] attackers, Duelist[] defenders, Bonus? bonus, HouseRule? rule, Book? book) : IBattleInjection
{
    /// <summary>
    /// The units registered in the present battle. Their number tells when both teams are complete.
    /// </summary>
    private readonly List<Unit> units = [];

    public int Rounds { get; private set; }

    public bool IsWon(string map, int seed, int roundsLimit)
    {
        // Defenders' ids get a suffix, so the same hero can stand on both sides and still be told
        // apart; GetParticipantBy takes it off again. A rule on the number of rounds replaces the
        // caller's limit.
        LevelConfig level = new()
        {
            levelName = map, player = [.. attackers.Select(hero => hero.id)], enemy = [.. defenders.Select(hero => hero.id + WarmodeUnit.OtherPlayersHero)],
            roundsToLose = rule is { Type: "Rounds Limit" } ? rule.Value : roundsLimit,
        };
        // Must come before the battle begins, because units left from an earlier one would make
        // the teams look complete too soon.
        units.Clear();
        BotBattle battle = WindowlessBattles.Begin(level, seed, this);
        // These two rules belong to the match and not to a unit, so they are set here, after the
        // battle exists and before it is played.
        if (rule is { Type: "Every Round Hit" }) battle.match.SetRoundStartHpBonus(rule.Value);
        if (rule is { Type: "Every Turn Gain Elements" }) battle.match.SetTurnStartElementsBonus(rule.Value);
        WindowlessBattle result = WindowlessBattles.Play(battle);
        Rounds = result.rounds;
        battle.Release();
        return result.isWon;
    }

    public IBattleParticipant? GetParticipantBy(string heroId) => heroId.EndsWith(WarmodeUnit.OtherPlayersHero, StringComparison.Ordinal)
        ? Array.Find(defenders, hero => heroId.AsSpan(0, heroId.Length - WarmodeUnit.OtherPlayersHero.Length).SequenceEqual(hero.id))
        : Array.Find(attackers, hero => hero.id == heroId);

    public bool IsHeroBot(bool isBot, Team team) => true;
    /// <summary>
    /// Without a book every spell has level 0, as has a spell missing from the book.
    /// </summary>
    public int GetSpellBookSpellLevel(string spellId) => book?.Levels.GetValueOrDefault(spellId) ?? 0;
    public int? GetSpellUpgradeValue(string spellId, int level) => book?.Pages.GetSpellUpgradeValue(spellId, level);

    public void RegisterBattleUnit(Unit unit)
    {
        units.Add(unit);
        // The bonus goes only to team2, the defenders, and at once for each unit. The copy made by
        // with carries the unit's own id and leaves the shared Gives as they are.
        if (bonus is not null && unit.team == unit.team.match.team2 && bonus.Reaches(unit.kindred, unit.race))
            foreach (UnitRpgParamMod gives in bonus.Gives) unit.AddPassiveStatsIncrease(gives with { modOwnerId = unit.id });
        // The house rule waits for everybody: with three against three, the first five calls end
        // here and the sixth treats all six units.
        if (rule is null || units.Count < attackers.Length + defenders.Length) return;
        UnitRpgParamMod.Name stat = rule.Stat switch
        {
            "Health" => UnitRpgParamMod.Name.Vitality,
            "Luck" => UnitRpgParamMod.Name.Luck,
            "Might" => UnitRpgParamMod.Name.Might,
            "CloseAttack" => UnitRpgParamMod.Name.closeAttackDamageBonus,
            "DistantAttack" => UnitRpgParamMod.Name.distantAttackDamageBonus,
            "HealSpellsPower" => UnitRpgParamMod.Name.healingSpellPowerBonus,
            _ => UnitRpgParamMod.Name.None,
        };
        foreach (Unit one in units)
        {
            // A known stat decides alone, and Type is looked at only when the stat is None. Rules
            // that fit no branch, such as those set in IsWon, then change nothing on the units.
            if (stat is not UnitRpgParamMod.Name.None) one.SetMatchMod(new(one.id, stat, rule.Value, rule.IsFixed ? UnitRpgParamMod.Operation.Fixed : UnitRpgParamMod.Operation.Percent, 0));
            else if (rule.Type == "Spell Cost Decrease") one.hero.spellCostModifier = rule.Value;
            else if (rule.Type == "Force Kindreds") one.hero.forceKindreds = true;
        }
    }
}
