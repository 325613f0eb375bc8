/*
 * Plays duels of the windowless game against opponents that the server finds. The constructor
 * loads the mode's services into a container of the visit's own and hands this object to them as
 * the provider; whatever the container lacks comes from the game's services. The server answers
 * through callbacks, so a request is started first, and then the world is stepped frame by frame
 * until a flag or the game's choices show the answer. Attack and GoOn also wait until the battles
 * are settled. Dispose clears the visit's own services and doesn't touch the game's.
 */
using Viruzurive.Battle.Simulation;
using Viruzurive.Core.Device;
using Viruzurive.Metagame.BattleSetup.Preparation;
using Viruzurive.Metagame.Duels.Battles;
using Viruzurive.Metagame.Duels.Health;
using Viruzurive.Metagame.Duels.Loading;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Duels.Results;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.Game.Start.Windowless;

/// <summary>
/// One visit to the duels' lobby without a window. All calls go to the server and back as in the game. After a battle, make a new visit.
/// </summary>
public sealed class WindowlessDuels : IGameServicesProvider, IDisposable
{
    private const int FramesInSecond = 20;
    /// <summary>
    /// At 20 frames a second this is about 1,000 seconds of game time for one wait, however long it
    /// takes in reality.
    /// </summary>
    private const int MostFrames = 20_000;

    private readonly GameServicesProvider own = new();
    private readonly WindowlessGame game;
    private readonly PvpBattle battle;

    public WindowlessDuels(WindowlessGame game)
    {
        this.game = game;
        // The loaders register through this object, so their services land in the visit's
        // container. The game field has to be set before, as lookups fall back to it.
        new CompositeClientModeEntitiesLoader([
            new PvpChampionshipLoader(),
            new DefendersBonusesLoader(),
            new WeeklyModifiersLoader(),
        ]).LoadModeEntities(this, null);
        Register(new PvpOpponentNameBuilder(game.Get<IInterpreter>(), game.Get<IUserInfoStorage>()), GameData.Metagame);
        PvpTeamHealer healer = new(
            game.Get<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY),
            game.Get<IHeroesHealthProvider>(SubsystemIdentity.PVP_MODE_HEALTH_PROVIDER),
            new HelplessDamagedHeroesHealer(),
            game.Get<IAudioPlayer>()
        );
        battle = PvpBattleAssembly.CreateBattle(healer, this);
    }

    /// <summary>Asks the server how the player's battles ended, and who attacked him.</summary>
    public void Sync()
    {
        // The callback only sets the flag. PassUntil tests it before the first step, so an answer
        // that comes at once costs no frame.
        bool isSynced = false;
        own.Require<IPvpChampionship>().SyncResults(() => isSynced = true);
        PassUntil(() => isSynced);
    }

    /// <summary>Improves the gate's defences by everything that is allowed and worth its price, and activates the best of them.</summary>
    public void ImproveGate(Func<DefendersBonusPrice, bool> isWorthIt)
    {
        DefendersBonusLevelProvider levels = own.Require<DefendersBonusLevelProvider>();
        DefendersBonusLevelUpPriceProvider prices = new(
            game.Get<IConfigsRepository>().GetConfig<IDefendersBonusesConfig>("")!,
            levels,
            game.Get<ICurrencyRepository>()
        );
        DefendersBonusImprover improver = new(game.Get<IInGamePaymentTransaction>(), levels, prices);
        IDefendersBonusInfoRepository infos = own.Require<IDefendersBonusInfoRepository>();
        // The infos are copied before the first upgrade, so an upgrade can't disturb the loop. A
        // missing price fails the comparison with true and the bonus is skipped, while an empty
        // price passes, as All holds for an empty list.
        foreach (
            IDefendersBonusUpgradeInfo next in infos
                .bonusesInfo.Select(info => info.upgradeInfo)
                .OfType<IDefendersBonusUpgradeInfo>()
                .ToArray()
        )
            if (next.canUpgrade && next.nextLevelRank == 0 && next.upgradePrice?.All(isWorthIt) == true)
                improver.UpgradeBonus(next.bonusId, static _ => { });
        // The levels are read again after the upgrades. MaxBy gives null for an empty list, and a
        // best level of 0 fails the pattern too, so in both cases the active bonus stays as it is.
        // Of equal levels the first one wins.
        if (
            infos.bonusesInfo.Select(info => info.upgradeInfo).OfType<IDefendersBonusUpgradeInfo>().MaxBy(info => info.currentLevel) is
            { currentLevel: > 0 } best
        )
            own.Require<IDefendersActiveBonusChanger>().ActivateNewDefendersBonus(best.bonusId);
        game.EndFrame();
    }

    /// <returns>The battle; null when no opponent was found, or when the player closed the game instead.</returns>
    public WindowlessBattle? Attack(IReadOnlyList<string> team)
    {
        (int leaves, game.choices.battle) = (game.choices.battlesToLeave, null);
        // An old message about a missing opponent would end the wait below before the server has
        // answered.
        game.dialogs.messages.Clear();
        battle.Enter(team);
        // A wait ends in one of three ways: a battle is there, the count of battles to leave has
        // fallen, or no opponent was found. If 2 battles were to be left and now it is 1, the
        // player has left this one.
        PassUntil(() =>
            game.choices.battle is not null
            || game.choices.battlesToLeave < leaves
            || game.dialogs.messages.Contains("pvp/ID_OPPONENT_NOT_FOUND")
        );
        PassUntil(() => game.battles.isSettled);
        return game.choices.battle;
    }

    /// <summary>Goes on with a duel that was cut short, if there is one.</summary>
    public WindowlessBattle? GoOn()
    {
        bool isAnswered = false;
        // Otherwise a battle from before would be returned as the one that went on.
        game.choices.battle = null;
        IPvpBattleRecover recover = own.Require<IPvpBattleRecover>();
        // Both branches end in GiveUpUnless: with a battle to go on with, the recovery reports
        // whether it started; without one, the answer is false at once.
        recover.CheckInterruptedBattleExists(exists =>
        {
            if (exists)
                recover.ContinueInterruptedBattle(GiveUpUnless);
            else
                GiveUpUnless(false);
        });
        PassUntil(() => isAnswered && game.battles.isSettled);
        return game.choices.battle;

        // If nothing started, the interrupted battle is finished, even when the check found none.
        // The flag is set last, so the wait can't end before that.
        void GiveUpUnless(bool started)
        {
            if (!started)
                recover.FinishInterruptedBattle();
            isAnswered = true;
        }
    }

    public void Dispose() => own.Clear(GameData.Metagame);

    // Services that a visit registers are dropped with it.
    void IGameServicesProvider.Register<T>(T entity, GameData dataId) => Register(entity, dataId);

    void IGameServicesProvider.Register<T>(T entity, string name, GameData dataId) => own.Register(entity, name, dataId);

    void IGameServicesProvider.Clear(GameData dataId) => own.Clear(dataId);

    /// <summary>
    /// The visit's own service hides the game's service of the same type.
    /// </summary>
    T? IGameServicesProvider.Get<T>()
        where T : class => own.Get<T>() ?? game.services.Get<T>();

    T? IGameServicesProvider.Get<T>(string name)
        where T : class => own.Get<T>(name) ?? game.services.Get<T>(name);

    /// <summary>
    /// Here nothing is hidden: the visit's services come first, then the game's.
    /// </summary>
    IEnumerable<T> IGameServicesProvider.GetAll<T>()
        where T : class => [.. own.GetAll<T>(), .. game.services.GetAll<T>()];

    private void Register<T>(T entity, GameData dataId)
        where T : class => own.Register(entity, dataId);

    private void PassUntil(Func<bool> isTrue)
    {
        for (int frame = 1; !isTrue(); frame++)
        {
            // Work on other threads is waited for in real time and uses up no frames, so a slow
            // job doesn't bring the timeout nearer.
            while (ThreadedJob.isAnyRunning)
                Thread.Yield();
            if (frame == MostFrames)
                throw new TimeoutException("The game server doesn't answer.");
            game.world.Step(1f / FramesInSecond, draws: false);
            // The clock moves at frames 20, 40, 60 and so on. The count begins anew with each
            // wait, so one that ends within 19 steps leaves the clock alone.
            if (frame % FramesInSecond == 0)
                game.clock.Pass(1);
        }
    }
}
