/*
 * Two lesson steps that switch one shared flag in the ads storage, on and off, and complete at
 * once without waiting for the player.
 */
using Viruzurive.Player.Ads;

namespace Viruzurive.Metagame.Lessons.Everywhere;

/// <summary>Blocks advertisements, so that they don't interrupt a lesson.</summary>
[TutorialTask("Ads", "Block Ads")]
public sealed class BlockAdsTutorialStep(IGameServicesProvider servicesProvider) : TutorialTask
{
    public override void HandleUserActions()
    {
        servicesProvider.Require<IAdsStorage>().allAdsBlocked = true;
        Complete();
    }
}

/// <summary>
/// Lifts the block that BlockAdsTutorialStep sets. The flag is a plain bool, not a count, so one
/// unlock ends any number of blocks.
/// </summary>
[TutorialTask("Ads", "Unlock Ads")]
public sealed class UnlockAdsTutorialStep(IGameServicesProvider servicesProvider) : TutorialTask
{
    public override void HandleUserActions()
    {
        servicesProvider.Require<IAdsStorage>().allAdsBlocked = false;
        Complete();
    }
}
