using Viruzurive.Metagame.BattleSetup;

namespace Viruzurive.Game.Start.Starters;

public class ColliseumStarter : DataLoader
{
    private readonly IColliseumBattleConfig battleConfig;

    public ColliseumStarter(IGameServicesProvider servicesProvider, float progressFactor, IColliseumBattleConfig battleConfig) : base(servicesProvider, progressFactor)
    {
        this.battleConfig = battleConfig;
        servicesProvider.Register(battleConfig.battleInjection, GameData.Battle);
    }

    internal static LoadingStep[] StepsFor(IColliseumBattleConfig battleConfig) =>
    [
        .. BattleStarter.Overlays,
        new("BattleColliseumLoadingOperation", 0),
        new("ChooseHeroLoadingOperation", 0),
        new("ChoosePassiveLoadingOperation", 0),
        new("BattleLoadingOperation", 1) { isFixed = true },
    ];

    protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(IGameServicesProvider servicesProvider, float progressFactor) =>
        StepsFor(battleConfig).Create(servicesProvider, progressFactor);

    protected override void DoPostLoadDataActions(IGameServicesProvider provider) => battleConfig.battleInjection.StartGame();
}
