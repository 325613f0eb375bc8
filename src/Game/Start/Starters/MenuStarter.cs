/*
 * Adds one loading step for the menu and one start step to what MetagameStarter runs, each after
 * the shared ones.
 */
using Viruzurive.Metagame.Skirmish;

namespace Viruzurive.Game.Start.Starters;

/// <summary>Loads the menu of battles, which stands where the town would be.</summary>
public sealed class MenuStarter(IGameServicesProvider servicesProvider, bool loadMetagameData, float progressFactor)
    : MetagameStarter(servicesProvider, loadMetagameData, metagameShare: .7f, progressFactor)
{
    /// <summary>
    /// The loading list gets 0.3 of progressFactor beside the shared data, and all of it without
    /// them.
    /// </summary>
    private protected override (LoadingStep[] Loading, StartStep[] Starting) Own { get; } =
        (
            [new(.3f, static (services, share) => new MenuLoadingOperation(services, share))],
            [new(static services => services.Require<IAudioPlayer>().EnterPlace("town"))]
        );
}
