using Viruzurive.Core.Device;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Metagame.Duels.Battles;
using Viruzurive.Metagame.Duels.Health;
using Viruzurive.Metagame.Duels.Loading;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Duels.Results;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.Game.Start.Windowless;

/// <summary>
/// One visit to the duels' lobby without a window. All goes the way that it goes in the game, over the whole road to the server and back. After a battle he comes anew.
/// </summary>
public sealed class WindowlessDuels : IGameServicesProvider, IDisposable
{
    private const float FrameSeconds = .05f;
    private const int MostFrames = 20_000;

    private readonly GameServicesProvider own = new();
    private readonly WindowlessGame game;
    private readonly PvpBattle battle;

    public WindowlessDuels(WindowlessGame game)
    {
        this.game = game;
        new CompositeClientModeEntitiesLoader([new PvpChampionshipLoader(), new DefendersBonusesLoader(), new WeeklyModifiersLoader()]).LoadModeEntities(this, null);
        Register(new PvpOpponentNameBuilder(game.Get<IInterpreter>(), game.Get<IUserInfoStorage>()), GameData.Metagame);
        PvpTeamHealer healer = new(game.Get<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY), game.Get<IHeroesHealthProvider>(SubsystemIdentity.PVP_MODE_HEALTH_PROVIDER),
            new HelplessDamagedHeroesHealer(), game.Get<IAudioPlayer>());
        battle = PvpBattleAssembly.CreateBattle(healer, this);
    }

    /// <summary>Hears how his battles ended, and who called on him.</summary>
    public void Sync()
    {
        bool isSynced = false;
        own.Require<IPvpChampionship>().SyncResults(() => isSynced = true);
        PassUntil(() => isSynced);
    }

    /// <returns>None when nobody was found, or nobody could fight.</returns>
    public WindowlessBattle? Attack(IReadOnlyList<string> team)
    {
        game.choices.battle = null;
        battle.Enter(team);
        PassUntil(() => game.choices.battle is not null || game.dialogs.messages.LastOrDefault() == "pvp/ID_OPPONENT_NOT_FOUND");
        PassUntil(() => game.Get<IPvpBattleLocalStorage>().battleId.Length == 0);
        return game.choices.battle;
    }

    public void Dispose() => own.Clear(GameData.Metagame);

    // What a visit brings goes with it.
    void IGameServicesProvider.Register<T>(T entity, GameData dataId) => Register(entity, dataId);
    void IGameServicesProvider.Register<T>(T entity, string name, GameData dataId) => own.Register(entity, name, dataId);
    void IGameServicesProvider.Clear(GameData dataId) => own.Clear(dataId);
    T? IGameServicesProvider.Get<T>() where T : class => own.Get<T>() ?? game.services.Get<T>();
    T? IGameServicesProvider.Get<T>(string name) where T : class => own.Get<T>(name) ?? game.services.Get<T>(name);

    private void Register<T>(T entity, GameData dataId) where T : class => own.Register(entity, dataId);

    private void PassUntil(Func<bool> isTrue)
    {
        for (int frame = 0; !isTrue(); frame++)
        {
            if (frame == MostFrames) throw new TimeoutException("The game server doesn't answer.");
            game.world.Step(FrameSeconds, draws: false);
        }
    }
}
