/*
 * Keeps the places of the loading screen's view, curtain and configuration together, so that the
 * loading operation and the content check read the same configuration.
 */
namespace Viruzurive.Core.LoadingScreen;

public sealed class ProgressIndicatorComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator progressIndicatorViewLocation => new("Metagame/UI/Widgets/ProgressWidget");
    public ComponentLocator progressFadingLocation => new("Metagame/UI/Widgets/ProgressFading");
    public ComponentLocator configLocation => new("Metagame/Loading/ProgressInfoConfig");
}
