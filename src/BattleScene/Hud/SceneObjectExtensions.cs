using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleScene.Hud;

public static class SceneObjectExtensions
{
    /// <summary>
    /// Where the interface has to put something so that it lies over a point of the battlefield. Its world are the screen's pixels.
    /// </summary>
    public static Vector3 WorldCameraToUISpace(this Camera worldCamera, Vector3 worldPos) =>
        new(worldCamera.WorldToScreen(new(worldPos.X, worldPos.Y)), 0);
}
