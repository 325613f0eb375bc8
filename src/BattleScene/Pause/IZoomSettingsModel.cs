using Viruzurive.BattleView.Cameras;

namespace Viruzurive.BattleScene.Pause;

public interface IZoomSettingsModel
{
    /// <summary>How many cells the camera shows: fewer are nearer.</summary>
    float zoom { get; set; }
    bool increaseEnabled { get; }
    bool decreaseEnabled { get; }

    void SetZoomController(IZoomController zoomController);
}
