/*
 * Puts the enemy armies of the war mode in place while the game loads. It first cleans the profile
 * of armies the configs no longer support, then registers an `ArmiesSpawner` and a `ChapterArmy`
 * that works with it. All of it is done in the first step of the enumerator, before its only
 * `yield`.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.City;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Warmode.Armies;

public sealed class ArmiesLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IConfigsRepository configs = servicesProvider.Require<IConfigsRepository>();
        IWarmodeStorage storage = servicesProvider.Require<IWarmodeStorage>();
        IClock clock = servicesProvider.Require<IClock>();
        // Must come before the spawner is created: its constructor looks for a pending army in the
        // storage and starts to wait for it.
        ForgetLostArmies(configs.GetConfig<IEnemyArmiesConfig>("")!, configs.GetConfig<IProvincesConfig>("")!, storage);
        ArmiesSpawner spawner = new(
            configs.GetConfig<IEnemyArmiesConfig>("")!,
            storage,
            clock,
            servicesProvider.Require<IRandom<float>>(),
            servicesProvider.Require<IRandom<int>>(),
            servicesProvider.Require<ICityLevelProvider>()
        );
        servicesProvider.Register(spawner, GameData.Common);
        servicesProvider.Register(
            new ChapterArmy(configs.GetConfig<IGameConfig>("")!.enemyArmySpawnCheckPeriod, spawner, clock, storage),
            GameData.Common
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    /// <summary>A profile may know armies and land that the game no longer has.</summary>
    private static void ForgetLostArmies(IEnemyArmiesConfig armies, IProvincesConfig provinces, IWarmodeStorage storage)
    {
        if (IsLost(storage.GetPendingSpawnedArmy()))
            storage.RemovePendingSpawnedArmy();
        if (IsLost(storage.GetActiveArmy()))
        {
            storage.RemoveActiveArmy();
            storage.SetActiveArmyDestination(-1);
        }

        // An army is lost if either its id or its province is unknown; no army at all isn't a lost
        // one. Provinces are searched by id, since the config hands them out by index.
        bool IsLost(IArmyAtMap? army) =>
            army is not null
            && (
                !armies.availableArmies.Contains(army.armyId)
                || !Enumerable.Range(0, provinces.provincesTotal).Any(i => provinces.GetProvinceIdAt(i) == army.destinationProvinceId)
            );
    }
}
