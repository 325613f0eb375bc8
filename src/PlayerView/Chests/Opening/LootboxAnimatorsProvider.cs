/*
 * Gets the clips for a chest of a given type and number of things. The provider asks the config
 * for a path, loads the clip set from there and hands it to the callback in a LootboxAnimator.
 * LootboxAnimatorsLoadingOperation registers the provider while the game loads; this must come
 * before the chest window is prepared, since its loader requires the provider.
 */
using Viruzurive.Engine.Clips;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Chests;

namespace Viruzurive.PlayerView.Chests.Opening;

/// <summary>Finds the animation for a chest.</summary>
public interface ILootboxAnimatorsProvider
{
    void LoadOpenAnimatorFor(LootboxType lootboxType, int slotsTotal, Action<ILootboxAnimator>? loadedCallback);
}

public interface ILootboxAnimator
{
    /// <summary>
    /// Null when the asset holds no clip set; LootboxOpenAnimationView then finishes without
    /// playing anything.
    /// </summary>
    ClipSet? controller { get; }
    void Unload();
}

public sealed class LootboxAnimatorsProvider(IAssetsProvider assetsProvider, ILootboxesAnimationConfig config)
    : ObjectUnderProfiler,
        ILootboxAnimatorsProvider
{
    public void LoadOpenAnimatorFor(LootboxType lootboxType, int slotsTotal, Action<ILootboxAnimator>? loadedCallback) =>
        assetsProvider.LoadAsset<ClipSet>(config.GetLootboxOpenAnimationControllerPath(lootboxType, slotsTotal), loaded =>
            loadedCallback?.Invoke(new LootboxAnimator(loaded))
        );

    public sealed class LootboxAnimator(IAsset<ClipSet> animatorController) : ObjectUnderProfiler, ILootboxAnimator
    {
        public ClipSet? controller => animatorController.asset;

        /// <summary>
        /// Each load makes a new LootboxAnimator, and whoever receives it must call this once its
        /// clips are no longer in use.
        /// </summary>
        public void Unload() => animatorController.Release();
    }
}

public sealed class LootboxAnimatorsLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        servicesProvider.Register(
            new LootboxAnimatorsProvider(
                servicesProvider.Require<IAssetsProvider>(SubsystemIdentity.RESOURCES_ASSET_BUNDLE),
                servicesProvider.Require<IConfigsRepository>().GetConfig<ILootboxesAnimationConfig>("")!
            ),
            GameData.Metagame
        );
        // The pictures are prepared at the first start, so that the player needn't wait when he opens a chest.
        servicesProvider.Require<Transform>(SubsystemIdentity.UI_MANAGER).sceneObject.world.resources.Prepare<Sprite>(ChestStage.Folder);
        // Added to the present value, not set, so the progress made by others is kept.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}
