/*
 * Passes the camera's zoom on to the settings and derives from its limits which way it can still
 * go. No zoom is stored here: until SetZoomController is called, reading gives 0 and writing does
 * nothing.
 */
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

public sealed class ZoomSettingsModel : ObjectUnderProfiler, IZoomSettingsModel
{
    private IZoomController? zoomController;

    public float zoom
    {
        get => zoomController?.zoomValue ?? 0;
        set
        {
            if (zoomController is not null)
                zoomController.zoomValue = value;
        }
    }

    /// <summary>
    /// With limits of 6 and 10, a zoom of 6 leaves only decreasing.
    /// </summary>
    public bool increaseEnabled => zoomController is not null && zoom > zoomController.minZoomValue;
    public bool decreaseEnabled => zoomController is not null && zoom < zoomController.maxZoomValue;

    public void SetZoomController(IZoomController zoomController) => this.zoomController = zoomController;
}
