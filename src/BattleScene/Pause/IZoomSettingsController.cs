namespace Viruzurive.BattleScene.Pause;

public interface IZoomSettingsController
{
    /// <param name="pauseController">The pause window, which is shown again afterwards.</param>
    void Activate(IPauseController pauseController);
}
