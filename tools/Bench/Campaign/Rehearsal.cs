/*
 * Estimates how likely a team is to win on a map by playing the battle many times with bots on
 * both sides. The first constructor collects the fighters, wounds and spell levels from a running
 * game, and the second borrows map, spells and book from another rehearsal for different fighters.
 * Chance then plays battle after battle, giving each a new Nothing that answers the simulation's
 * questions from the collected data.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Simulation;
using Viruzurive.Core.Services;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.SpellBook;
using Viruzurive.PlayerView.SpellBook;

namespace Viruzurive.Bench.Campaign;

/// <summary>A trial battle with all fighters as they are now. It can be repeated, and changes nothing in the game.</summary>
internal sealed class Rehearsal
{
    private readonly string map;
    /// <summary>
    /// Health by hero id, filled only for team heroes who can be healed. A missing id means that no
    /// wound is known, and the second constructor leaves this empty.
    /// </summary>
    private readonly Dictionary<string, int> wounds = [],
        spells = [];
    private readonly ISpellBookRepository book;

    public Rehearsal(WindowlessGame game, string map, IEnumerable<string> team, IEnumerable<string> defenders)
    {
        IHeroesRepository everybody = game.Get<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY);
        IHeroesHealthProvider health = game.Get<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER);
        book = game.Get<ISpellBookRepository>();
        this.map = map;
        this.team = [.. team.Select(id => new Fighter(everybody.GetHeroBy(id)!, game.battles.RecordOf(id)))];
        this.defenders = [.. defenders.Select(id => new Fighter(everybody.GetHeroBy(id)!, game.battles.RecordOf(id)))];
        foreach (Fighter hero in this.team.Where(hero => health.CanHealHero(hero.id)))
            wounds[hero.id] = health.GetHeroHealth(hero.id);
        foreach (ISpellBookSpellModel spell in game.Get<ISpellBookModel>().SpellModels)
            spells[spell.id] = spell.level;
    }

    /// <summary>The same battle with other fighters, who have no wounds.</summary>
    public Rehearsal(Rehearsal like, Fighter[] team, Fighter[] defenders) =>
        (map, spells, book, this.team, this.defenders) = (like.map, like.spells, like.book, team, defenders);

    public Fighter[] team { get; }
    public Fighter[] defenders { get; }
    /// <summary>
    /// The team must have at least one fighter, because Average throws on an empty sequence.
    /// </summary>
    public double TeamLevel => team.Average(hero => hero.currentLevel);
    public double DefendersLevel => defenders.Average(hero => hero.currentLevel);

    /// <param name="isWell">Whether the heroes fight as if all their wounds were healed.</param>
    /// <returns>The share of battles won, from 0 to 1.</returns>
    public double Chance(int fights, int seed, bool isWell)
    {
        int won = 0;
        BattleConfig level = new()
        {
            mapName = map,
            playerHeroesIds = team.Select(hero => hero.id),
            enemyHeroesIds = defenders.Select(hero => hero.id),
        };
        for (int i = 0; i < fights; i++)
        {
            // Fight i gets its own seed, so with seed 5 the battles use 5, 7924 and 15843. Asking
            // again with the same seed repeats that series, and a sum beyond the int range wraps
            // round instead of throwing.
            BotBattle battle = BotBattles.Begin(((IBattleConfig)level).ToLevel(), unchecked(seed + i * 7919), new Nothing(this, isWell));
            if (BotBattles.Play(battle).isWon)
                won++;
            battle.Release();
        }
        // The cast comes before the division, so 3 wins of 4 give 0.75 and not 0. At least one
        // fight is needed, since 0 of 0 gives NaN.
        return (double)won / fights;
    }

    private sealed class Nothing(Rehearsal rehearsal, bool isWell) : IBattleInjection
    {
        public IBattleParticipant? GetParticipantBy(string heroId) =>
            Array.Find(rehearsal.team, hero => hero.id == heroId) ?? Array.Find(rehearsal.defenders, hero => hero.id == heroId);

        /// <summary>
        /// A well team gets -1 for everybody, the same answer as for a hero with no entry in
        /// wounds.
        /// </summary>
        public int GetParticipantHealth(string heroId) => isWell ? -1 : rehearsal.wounds.GetValueOrDefault(heroId, -1);

        public bool IsHeroBot(bool isBot, Team team) => true;

        public int GetSpellBookSpellLevel(string spellId) => rehearsal.spells.GetValueOrDefault(spellId);

        public int? GetSpellUpgradeValue(string spellId, int level) => rehearsal.book.GetSpellUpgradeValue(spellId, level);
    }
}
