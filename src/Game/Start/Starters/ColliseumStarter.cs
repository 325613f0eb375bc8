/*
 * Loads and starts a colliseum battle, including the choice of heroes and passives for its event.
 * The constructor registers the battle injection, StepsFor lists the operations, and
 * DoPostLoadDataActions starts the game on that same injection.
 */
using Viruzurive.Metagame.Arenas.Draft;
using Viruzurive.Metagame.BattleSetup;

namespace Viruzurive.Game.Start.Starters;

public class ColliseumStarter : DataLoader
{
    private readonly IColliseumBattleConfig battleConfig;

    public ColliseumStarter(IGameServicesProvider servicesProvider, float progressFactor, IColliseumBattleConfig battleConfig)
        : base(servicesProvider, progressFactor)
    {
        this.battleConfig = battleConfig;
        // Constructing the starter already changes the provider. The injection is thus in place
        // under GameData.Battle before any loading operation is created.
        servicesProvider.Register(battleConfig.battleInjection, GameData.Battle);
    }

    /// <summary>
    /// The rows for the event's data capture eventId, so the table is built anew for each config.
    /// </summary>
    internal static LoadingStep[] StepsFor(IColliseumBattleConfig battleConfig) =>
        [
            .. BattleStarter.Overlays,
            new(0, (services, share) => new BattleColliseumLoadingOperation(services, share, battleConfig.eventId)),
            new(0, (services, _) => new ChooseHeroLoadingOperation(services, battleConfig.eventId)),
            new(0, (services, _) => new ChoosePassiveLoadingOperation(services, battleConfig.eventId)),
            new(1, (services, share) => new BattleLoadingOperation(services, battleConfig, share)) { isFixed = true },
        ];

    protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(
        IGameServicesProvider servicesProvider,
        float progressFactor
    ) => StepsFor(battleConfig).Create(servicesProvider, progressFactor);

    protected override void DoPostLoadDataActions(IGameServicesProvider provider) => battleConfig.battleInjection.StartGame();
}
