using Viruzurive.BattleView.Cameras;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Backgrounds;

/// <summary>A layer behind or before the battlefield. It follows the camera more or less, and so seems far or near.</summary>
public sealed class ParallaxLayer : ComponentUnderProfiler
{
    private const float BackSpeed = 80;
    private const float AsideWhenNear = 450 * .25f;
    private const float UsualCells = 10;

    private GameCamera? gameCamera;

    public string prefabName { get; set; } = "";
    public string sortingLayerName { get; init; } = Viruzurive.BattleView.Grounds.BattleLayers.Background;

    /// <summary>
    /// How far the layer stays behind when the camera moves, in percent: at 100 it is fixed in the world, at 0 it moves with the camera.
    /// </summary>
    public float horizontalSpeed { get; init; }
    public float verticalSpeed { get; init; }
    public bool freezelayer { get; init; }
    public float ShiftX { get; init; }
    public float ShiftY { get; init; }
    public bool bottomLeftOrigin { get; init; }
    public bool bottomRightOrigin { get; init; }

    public bool isBackLayer => horizontalSpeed < BackSpeed;

    /// <summary>Moves the layer with the camera. The first call only remembers the camera.</summary>
    public void UpdatePosition(GameCamera camera)
    {
        if (gameCamera is null)
        {
            if (sceneObject.FindAll<ParallaxLayerChecker>().FirstOrDefault() is { } checker)
                checker.sceneObject.active = false;
            gameCamera = camera;
            return;
        }
        if (freezelayer)
            return;
        Rectangle bounds = camera.GetBoundings();
        Vector3 view = camera.viewPos;
        Vector2 seen = camera.GetCameraRealSize(),
            origin,
            rest;
        if (bottomLeftOrigin)
        {
            origin = new(bounds.Left - Math.Max(0, seen.X - bounds.Width) / 2, bounds.Bottom);
            rest = origin + seen / 2;
        }
        else if (bottomRightOrigin)
        {
            origin = new(bounds.Right + Math.Max(0, seen.X - bounds.Width) / 2, bounds.Bottom);
            rest = origin + new Vector2(-seen.X, seen.Y) / 2;
        }
        else
        {
            rest = bounds.Middle;
            origin = rest + new Vector2(ShiftX + (isBackLayer ? (UsualCells - camera.zoomValue) * AsideWhenNear : 0), ShiftY);
        }
        Vector2 along = (new Vector2(view.X, view.Y) - rest) * (Vector2.One - new Vector2(horizontalSpeed, verticalSpeed) / 100);
        transform.position = new(origin + along, view.Z);
        transform.localScale = new(100, 100, 100);
    }

    /// <param name="root">The object whose pictures are put into the sorting layer; none for the parallax layer itself.</param>
    public void ApplySortingLayerName(SceneObject? root)
    {
        foreach (Renderer renderer in (root ?? sceneObject).FindAll<Renderer>(inactiveToo: true))
            renderer.sortingLayer = sortingLayerName;
    }
}
