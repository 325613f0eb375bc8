/*
 * Prepares a gladiator battle: the constructor puts the battle's injection among the services,
 * StepsFor lists the overlays and then the battle as loading steps, and the post-load actions
 * start the game before the heroes' sounds.
 */
using Viruzurive.Metagame.BattleSetup;

namespace Viruzurive.Game.Start.Starters;

public class GladiatorStarter : DataLoader
{
    private readonly IGladiatorBattleConfig battleConfig;

    public GladiatorStarter(IGameServicesProvider servicesProvider, float progressFactor, IGladiatorBattleConfig battleConfig)
        : base(servicesProvider, progressFactor)
    {
        this.battleConfig = battleConfig;
        servicesProvider.Register(battleConfig.battleInjection, GameData.Battle);
    }

    /// <summary>
    /// The config is only captured by the lambda, so UnbuiltFeatures can pass null to read the list
    /// without creating an operation.
    /// </summary>
    internal static LoadingStep[] StepsFor(IGladiatorBattleConfig battleConfig) =>
        [
            .. BattleStarter.Overlays,
            new(1, (services, share) => new BattleLoadingOperation(services, battleConfig, share)) { isFixed = true },
        ];

    protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(
        IGameServicesProvider servicesProvider,
        float progressFactor
    ) => StepsFor(battleConfig).Create(servicesProvider, progressFactor);

    protected override void DoPostLoadDataActions(IGameServicesProvider provider)
    {
        battleConfig.battleInjection.StartGame();
        BattleStarter.StartHeroesSounds(provider);
    }
}
