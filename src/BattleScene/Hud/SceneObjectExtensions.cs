using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleScene.Hud;

public static class SceneObjectExtensions
{
    /// <summary>
    /// Converts a point of the battlefield to the place of the interface that lies over it. The interface is measured in the screen's
    /// pixels.
    /// </summary>
    public static Vector3 WorldCameraToUISpace(this Camera worldCamera, Vector3 worldPos) =>
        new(worldCamera.WorldToScreen(new(worldPos.X, worldPos.Y)), 0);
}
