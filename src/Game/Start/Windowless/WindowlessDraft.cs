using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Battle.Simulation;
using Viruzurive.Common.Content;
using Viruzurive.Common.Stores;
using Viruzurive.Game.Start.Starters;
using Viruzurive.Metagame.Arenas.Draft;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Game.Start.Windowless;

/// <summary>
/// A visit to a draft without a window. The caller chooses from <see cref="heroes"/> and <see cref="passives"/> as a player would in their
/// windows, and bots fight. Everything is drawn, paid and saved as on the screen; a new visit goes on where the last one ended.
/// </summary>
public sealed class WindowlessDraft : IDisposable
{
    private readonly WindowlessGame game;
    private readonly ColliseumInjection injection;
    private readonly Context context = new();
    private bool isFieldUsed,
        isWaveReady;

    /// <param name="seed">The seed of the visit's battles.</param>
    public WindowlessDraft(WindowlessGame game, string eventId, int seed)
    {
        this.game = game;
        game.Get<IArenaModeEventsRepository>().GetEventForMode(ArenaMode.Colliseum, eventId)!.closestEvent!.Start(null);
        ColliseumBattleConfig battle = (ColliseumBattleConfig)game.choices.draft!;
        injection = (ColliseumInjection)battle.battleInjection;
        game.services.Clear(GameData.Battle);
        game.Load(ColliseumStarter.StepsFor(battle), static operation => operation is BattleColliseumLoadingOperation);
        GameService.Get = BotBattles.rules;
        injection.Initialize(game.services);
        LevelConfig level = new() { levelName = battle.mapName };
        GameService.GameControl.CreateMatch(context, level, GroundJson.Load(ContentFolder.Find(), level.levelName), save: null, new(seed));
        if (!BattleInProgress.Exists(game.Get<IPreferences>()))
            run.Begin();
        game.EndFrame();
    }

    public DraftRun run => game.Get<DraftRun>();
    public ChooseHeroModel heroes => game.Get<ChooseHeroModel>();
    public ChoosePassiveModel passives => game.Get<ChoosePassiveModel>();

    /// <summary>The next wave: everybody stands on the field, and nothing has happened yet.</summary>
    public Context wave
    {
        get
        {
            if (!isWaveReady)
                SetUpWave();
            isWaveReady = true;
            return context;
        }
    }

    /// <summary>Has bots fight the wave.</summary>
    /// <returns>The battle. Its results are saved by then.</returns>
    public WindowlessBattle Fight()
    {
        BotBattles.LeadByBots(wave.match.team1);
        WindowlessBattle result = BotBattles.Play(new BotBattle(context));
        EndWave(result.isWon);
        return result;
    }

    public void EndWave(bool isWon)
    {
        isWaveReady = false;
        if (isWon)
            injection.ProcessSuccessBattleResult(static _ => { });
        else
            injection.ProcessLostBattleResult(static () => { });
        game.EndFrame();
    }

    public void Dispose()
    {
        context.match.Release();
        CurrentBattle.SetMatch(null);
        CurrentBattle.SetInjection(null);
        game.services.Clear(GameData.Battle);
    }

    private void SetUpWave()
    {
        if (isFieldUsed)
            foreach ((Unit old, Unit _) in GameService.GameControl.RenewTeam(context.match, keepsPlaces: false, withFallen: true))
                old.Release();
        else
            foreach (string hero in run.userHeroesIds)
                GameService.MapLoader.LoadUnit(context.match, hero, playerTeam: true, save: null);
        isFieldUsed = true;
        injection.SetUpTeams();
        foreach (string enemy in run.GetEnemiesTeam())
            GameService.MapLoader.LoadUnit(context.match, enemy, playerTeam: false, save: null);
        run.ApplyTo(context.match);
        GameService.GameControl.PrepareWave(context);
        GameService.GameControl.PrepareTeamsAndMapForStart(context, save: null, game.Get<IPreferences>());
    }
}
