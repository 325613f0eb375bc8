/*
 * Plays a ladder with the heroes and spells recorded in a House. Visit answers the battle's
 * questions from that record; Climb adds a LadderRun, which holds the wave and the heroes' health,
 * on a storage of its own. Climb.Play sends the heroes still standing into each wave, then reports
 * the fallen and any win to the run, until a defeat, an empty team or the limit of waves.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Battle.Simulation;
using Viruzurive.Metagame.Arenas.Ladders;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Storage;

namespace Viruzurive.Bench.Arena;

/// <summary>Battles with a player's heroes that don't change the heroes.</summary>
internal class Visit(House house, bool isDuel) : IBattleInjection
{
    public virtual bool allowInventoryUse => true;

    public IBattleParticipant? GetParticipantBy(string heroId) => Array.Find(house.Heroes, hero => hero.Id == heroId);

    /// <summary>
    /// Nothing is remembered between battles here, so every hero gets the same answer; Climb
    /// answers from its run instead.
    /// </summary>
    public virtual int GetParticipantHealth(string heroId) => -1;

    /// <summary>
    /// Both sides are played by the machine, whatever the caller says about the hero.
    /// </summary>
    public bool IsHeroBot(bool isBot, Team team) => true;

    /// <summary>
    /// A duel reports level 0 for every spell; otherwise a spell that isn't in the book gets 0.
    /// </summary>
    public int GetSpellBookSpellLevel(string spellId) => isDuel ? 0 : Learned(spellId)?.Level ?? 0;

    /// <summary>
    /// The level asked for is ignored: the book holds one value for each spell, recorded at the
    /// level the spell had that day. Null means that the spell is unknown or adds nothing.
    /// </summary>
    public int? GetSpellUpgradeValue(string spellId, int level) => Learned(spellId)?.Value;

    private LearnedSpell? Learned(string spellId) => Array.Find(house.Book, spell => spell.Id == spellId);
}

/// <summary>One player's way up a ladder, until he loses.</summary>
internal sealed class Climb : Visit
{
    private const int MostWaves = 25;

    private readonly ILadderEventConfig ladder;
    private readonly LadderRun run;

    public Climb(House house, string[] team, ArenaMode mode, ILadderEventConfig ladder)
        : base(house, mode == ArenaMode.OneVsOne)
    {
        this.ladder = ladder;
        IArenaModeStorage storage =
            mode == ArenaMode.OneVsOne
                ? new OneVsOneStorage(EmptyDisk.NoData, new EmptyDisk())
                : new SurvivalStorage(EmptyDisk.NoData, new EmptyDisk());
        run = LadderRun.Of(storage, ladder.id);
        storage.SetCurrentWave(ladder.id, 0);
        foreach (string hero in team)
            run.Add(hero);
    }

    public int Won => run.wave;
    public List<int> Rounds { get; } = [];

    public override bool allowInventoryUse => !SurvivalInjection.IsWithoutInventory(ladder.id);

    public override int GetParticipantHealth(string heroId) => run.GetHealth(heroId);

    public Climb Play(int seed)
    {
        for (bool goesOn = true; goesOn && Won < MostWaves; )
        {
            // Won counts from 0, so it is also the index of the next wave. It makes the seed
            // differ from wave to wave: seed 2 gives 62 for the first and 62 + 7919 = 7981 for the
            // second. A product too large for an int wraps around instead of throwing.
            BotBattle battle = BotBattles.Begin(
                new()
                {
                    levelName = ladder.map,
                    player = [.. run.standing],
                    enemy = ladder.GetDefendersFor(Won),
                },
                unchecked(seed * 31 + Won * 7919),
                this,
                () => run.Restore(CurrentBattle.match!)
            );
            WindowlessBattle result = BotBattles.Play(battle);
            Rounds.Add(result.rounds);
            // Runs after a defeat too, and before run.standing is read below, so that the fallen
            // are already reported when the next team is considered.
            foreach (Unit fallen in battle.match.team1.deadUnits)
                run.SetHealth(fallen.name, 0);
            if (result.isWon)
                run.WinWave(battle.match, battle.context.activeUnit);
            goesOn = result.isWon && run.standing.Any();
            // The match and the context are read up to here, so the battle is released last.
            battle.Release();
        }
        return this;
    }
}
