/*
 * Plays a draft in a windowless game and keeps the team, the wins and the fights in the object
 * itself. The public Play owns the temporary folder and the game; the private one unlocks the
 * event, moves the clock to it, fills the team and alternates fights with passives. Won and Fights
 * are only added to and not reset, so each run needs a Drafter of its own.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Chance;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.Arenas.Draft;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Arenas.Draft;

namespace Viruzurive.Bench.Arena;

internal sealed record DraftFight(string Rule, IReadOnlyList<string> Enemies, bool IsWon, int Rounds);

/// <summary>Somebody who takes any hero into his team, and along whatever does most for it.</summary>
internal sealed class Drafter
{
    private const int Hour = 60 * 60;

    public IReadOnlyList<string> Team { get; private set; } = [];
    public int Won { get; private set; }
    public List<DraftFight> Fights { get; } = [];

    /// <summary>A whole run, by the game's own rules.</summary>
    public Drafter Play(ColliseumEventParameters wanted, int seed)
    {
        string folder = Directory.CreateTempSubdirectory("viruzurive-draft-").FullName;
        // The braces' place is taken by a single call, after which the game is disposed; only then
        // is the folder it works in deleted.
        using (WindowlessGame game = new(folder, gameTime: 0, seed)) Play(game, wanted, seed);
        Directory.Delete(folder, recursive: true);
        return this;
    }

    private void Play(WindowlessGame game, ColliseumEventParameters wanted, int seed)
    {
        IArenaEventAccessProvider hall = game.Get<IArenaModeEventsRepository>().GetEventForMode(ArenaMode.Colliseum, wanted.id)!;
        hall.UnlockAccess();
        // The game begins at time 0, so this lands an hour after the event's start, not on its
        // very edge: a start at 7200 gives 10800.
        game.clock.Pass(hall.closestEvent!.startTime + Hour);
        using WindowlessDraft draft = new(game, wanted.id, seed);
        DraftRun run = draft.run;
        while (!run.isTeamComplete) run.AddPlayerHero(draft.heroes.offer.GetRandom(game.chance));
        Team = run.userHeroesIds;
        // The records are looked up once, because WorthOf goes through the whole team again for
        // each passive on offer.
        HeroPropertiesSrc[] team = [.. Team.Select(game.battles.RecordOf)];
        while (true)
        {
            IReadOnlyList<string> enemies = run.GetEnemiesTeam();
            WindowlessBattle fight = draft.Fight();
            Fights.Add(new(run.currentModifier!.nameId, enemies, fight.isWon, fight.rounds));
            if (fight.isWon) Won++;
            // The check comes after the win is counted: with ten entries in wavesSettings the run
            // ends at the ninth win, and no passive is chosen after it.
            if (!fight.isWon || Won == wanted.wavesSettings.Length - 1) break;
            run.AddPassive(draft.passives.offer.MaxBy(id => WorthOf(wanted.passivesSettings.First(passive => passive.id == id), team))!);
            run.Begin();
        }
    }

    /// <summary>
    /// The weights bring unlike parameters to one scale: 10 points of Vitality count as 11, 10 of
    /// MaxHp as 2.2, and a parameter that isn't listed counts .3 a point. The sum is multiplied by
    /// the number of heroes who fit, so a small bonus for four can beat a large one for a single
    /// hero.
    /// </summary>
    private static double WorthOf(ColliseumPassiveSettings passive, HeroPropertiesSrc[] team) =>
        team.Count(hero => (passive.race.Length == 0 || passive.race == hero.raceName) && (passive.kindred.Length == 0 || passive.kindred == hero.kindredName))
        * passive.passiveIncreaseParameters.Sum(static more => more.parameter * more.type switch
        {
            UnitRpgParamMod.Name.MaxHp => .22, UnitRpgParamMod.Name.Vitality => 1.1, UnitRpgParamMod.Name.Might => 4, UnitRpgParamMod.Name.Luck => 1, UnitRpgParamMod.Name.Regeneration => .6,
            UnitRpgParamMod.Name.Intelligence => 3, UnitRpgParamMod.Name.Dexterity => 1.5, UnitRpgParamMod.Name.KindredChance => .25, UnitRpgParamMod.Name.inputDamageBonus => 3, _ => .3,
        });
}
