using Viruzurive.Core.Device;
using Viruzurive.Player.City;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Metagame.Warmode.Armies;

public sealed class ArmiesLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IConfigsRepository configs = servicesProvider.Require<IConfigsRepository>();
        IWarmodeStorage storage = servicesProvider.Require<IWarmodeStorage>();
        IClock clock = servicesProvider.Require<IClock>();
        ArmiesSpawner spawner = new(configs.GetConfig<IEnemyArmiesConfig>("")!, storage, clock, servicesProvider.Require<IRandom<float>>(),
            servicesProvider.Require<IRandom<int>>(), servicesProvider.Require<ICityLevelProvider>());
        servicesProvider.Register(spawner, GameData.Common);
        servicesProvider.Register(new ChapterArmy(configs.GetConfig<IGameConfig>("")!.enemyArmySpawnCheckPeriod, spawner, clock, storage), GameData.Common);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
