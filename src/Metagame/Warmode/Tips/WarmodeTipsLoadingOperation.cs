/*
 * Puts the warmode's tip together as one step of loading. It joins two conditions, an info builder
 * and a view loader into one WarmodeTip and registers it under GameData.Battle. The tip and the
 * condition that counts free tips share one storage. Progress is raised only after the
 * registration, and then one frame passes.
 */
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Metagame.Warmode.Tips;

public sealed class WarmodeTipsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IWarmodeStorage storage = servicesProvider.Require<IWarmodeStorage>();
        // The province is checked first because the composite stops at the first failure: a player
        // is never asked to watch a film for a province without a tip.
        WarmodeTipsShowCompositeCondition condition = new(
            new HasProvinceTipCondition(),
            new HasUserAttemptsSeeTipsCondition(
                servicesProvider.Require<IConfigsRepository>().GetConfig<IGameConfig>("")!.freeWarmodeTipsTotal,
                storage,
                servicesProvider.Get<IAdsController>(SubsystemIdentity.SIMPLE_ADS_CONTROLLER),
                servicesProvider.Require<IQuestionDialog>(),
                servicesProvider.Require<IWaitDialog>()
            )
        );
        WarmodeTipInfoBuilder infoBuilder = new(servicesProvider.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY));
        servicesProvider.Register(
            new WarmodeTip(
                new WarmodeTipViewLoader(new WarmodeComponentsLocator().warmodeTipViewPrefabLocation, servicesProvider),
                condition,
                infoBuilder,
                storage
            ),
            GameData.Battle
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }
}
