/*
 * Names the resources of the loading display: its view, its fading and its configuration. Each
 * property makes a new locator in the Resources bundle when it is read.
 */
using Viruzurive.Common.Lifetime;
using Viruzurive.Game.Core.Assets;

namespace Viruzurive.Game.Core.LoadingScreen;

public sealed class ProgressIndicatorComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator progressIndicatorViewLocation => At("Metagame/UI/Widgets/ProgressWidget");
    public ComponentLocator progressFadingLocation => At("Metagame/UI/Widgets/ProgressFading");
    public ComponentLocator configLocation => At("Metagame/Loading/ProgressInfoConfig");

    private static ComponentLocator At(string path) => new(Bundle.Resources, path);
}
