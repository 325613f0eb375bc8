namespace Viruzurive.BattleScene.Pause;

public interface IZoomSettingsController
{
    /// <param name="pauseController">Is shown again afterwards.</param>
    void Activate(IPauseController pauseController);
}
