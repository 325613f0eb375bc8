/*
 * Plays one draft in a fresh temporary folder until the first defeat or the last wave, and returns
 * the team, the wins and a record of the fights. Play fills the team at random from the offers,
 * then alternates a fight with the choice of a passive. ChoosePassive ranks an offer with WorthOf,
 * which weighs the bonuses by the number of heroes they reach. The folder belongs to this one run
 * and is deleted even when the run throws.
 */
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Chance;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.Arenas.Draft;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Arenas.Draft;
using Viruzurive.Player.City;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Bench.Arena;

internal sealed record DraftFight(string Rule, string[] Enemies, bool IsWon, int Rounds);

/// <summary>One run through a draft. The player takes any hero, and the passive that helps his team most.</summary>
internal sealed record DraftVisit(string[] Team, int Won, DraftFight[] Fights)
{
    public static DraftVisit Play(IColliseumEventConfig config, int seed)
    {
        string folder = Directory.CreateTempSubdirectory("viruzurive-draft-").FullName;
        try
        {
            using WindowlessGame game = new(folder, ArenaCommand.Now, seed);
            game.Get<ICityBuildingsStateStorage>().SetGradeFor("Colliseum", 1);
            game.Get<IArenaModeEventsRepository>().GetEventForMode(ArenaMode.Colliseum, config.id)!.UnlockAccess();
            using WindowlessDraft draft = new(game, config.id, seed);
            DraftRun run = draft.run;
            List<DraftFight> fights = [];
            while (!run.isTeamComplete)
                run.AddPlayerHero(draft.heroes.offer.GetRandom(game.chance));
            string[] team = [.. run.userHeroesIds];
            for (bool goesOn = true; goesOn; )
            {
                // The value isn't used, but the read comes before the run is asked for its
                // modifier and enemies; keep that order.
                _ = draft.wave;
                (string rule, string[] enemies, bool isLast) = (run.currentModifier!.nameId, [.. run.GetEnemiesTeam()], run.isLastWave);
                // The rule, the enemies and the flag for the last wave are read before the fight,
                // so they describe the wave fought here, whatever the fight does to the run.
                WindowlessBattle result = draft.Fight();
                fights.Add(new(rule, enemies, result.isWon, result.rounds));
                // A defeat or the last wave ends the loop before a passive is chosen, so a run of
                // five fights takes four passives.
                goesOn = result.isWon && !isLast;
                if (!goesOn)
                    break;
                run.AddPassive(ChoosePassive(config, draft.passives.offer, team));
                run.Begin();
            }
            // Only the last fight can be a lost one, so the wins are either all the fights or one
            // fewer.
            return new(team, fights.Count(fight => fight.IsWon), [.. fights]);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>
    /// Of equally good passives MaxBy keeps the one offered first. The offer must not be empty, and
    /// an id without a passive in the config makes First throw.
    /// </summary>
    public static string ChoosePassive(IColliseumEventConfig config, IEnumerable<string> offer, IReadOnlyList<string> team) =>
        offer.MaxBy(id => WorthOf(config.passives.First(passive => passive.id == id), team))!;

    /// <summary>
    /// An empty race or kindred fits every hero. The switch binds tighter than the multiplication,
    /// so each parameter is multiplied by its own weight: for three fitting heroes, 2 points of
    /// Might are worth 3 * 2 * 4 = 24, and 20 points of MaxHp 3 * 20 * .22 = 13.2. A passive that
    /// fits nobody is worth 0.
    /// </summary>
    private static double WorthOf(ColliseumPassiveSettings passive, IReadOnlyList<string> team) =>
        team.Select(id => Odds.People[id])
            .Count(hero =>
                (passive.race.Length == 0 || passive.race == hero.raceName)
                && (passive.kindred.Length == 0 || passive.kindred == hero.kindredName)
            )
        * passive.passiveIncreaseParameters.Sum(more =>
            more.parameter
            * more.type switch
            {
                UnitRpgParamMod.Name.MaxHp => .22,
                UnitRpgParamMod.Name.Vitality => 1.1,
                UnitRpgParamMod.Name.Might => 4,
                UnitRpgParamMod.Name.Luck => 1,
                UnitRpgParamMod.Name.Regeneration => .6,
                UnitRpgParamMod.Name.Intelligence => 3,
                UnitRpgParamMod.Name.Dexterity => 1.5,
                UnitRpgParamMod.Name.KindredChance => .25,
                UnitRpgParamMod.Name.inputDamageBonus => 3,
                _ => .3,
            }
        );
}
