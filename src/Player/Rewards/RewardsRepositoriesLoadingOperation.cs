/*
 * Registers one AdsRewardsRepository for each of two reward tables, with the table's name as its
 * key. The configs, city level, random and reward builder services must be registered before it
 * runs. All the work happens in the first step of the enumerator; then it adds its share to the
 * progress and yields once.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.City;

namespace Viruzurive.Player.Rewards;

public sealed class RewardsRepositoriesLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        foreach (string table in (string[])[SubsystemIdentity.TELESCOPE_REWARDS, SubsystemIdentity.AD_ACHIEVEMENT_REWARDS])
            servicesProvider.Register(
                new AdsRewardsRepository(
                    servicesProvider.Require<IConfigsRepository>().GetConfig<IRewardsRepositoryConfig>(table)!,
                    servicesProvider.Require<ICityLevelProvider>(),
                    servicesProvider.Require<IRandom<int>>(),
                    servicesProvider.Require<IRewardBuilder>()
                ),
                table,
                GameData.Metagame
            );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
