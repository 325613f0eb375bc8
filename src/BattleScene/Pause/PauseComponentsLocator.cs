/*
 * Holds the prefab paths from which PauseLoadingOperation loads the pause window and the zoom
 * settings.
 */
namespace Viruzurive.BattleScene.Pause;

public sealed class PauseComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator viewPrefabLocation { get; } = new("Metagame/UI/Widgets/PauseWidget");
    public ComponentLocator zoomSettingsPrefabLocation { get; } = new("Metagame/UI/Widgets/ZoomSettingsWidget");
}
