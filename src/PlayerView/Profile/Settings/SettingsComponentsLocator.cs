/*
 * Holds the location from which the settings window is loaded.
 */
namespace Viruzurive.PlayerView.Profile.Settings;

public sealed class SettingsComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator viewLocation { get; } = new("Metagame/UI/Widgets/SettingsWidget");
}
