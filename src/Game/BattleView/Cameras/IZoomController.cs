namespace Viruzurive.Game.BattleView.Cameras;

/// <summary>How near the battlefield is seen, in cells that fill the screen's height.</summary>
public interface IZoomController
{
    float zoomValue { get; set; }
    int maxZoomValue { get; }
    int minZoomValue { get; }
}
