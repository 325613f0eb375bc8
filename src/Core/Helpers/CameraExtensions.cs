using Viruzurive.Engine.Pictures;

namespace Viruzurive.Core.Helpers;

public static class CameraExtensions
{
    /// <returns>Where the point is seen, from the middle of the canvas in its units.</returns>
    public static Vector2 WorldToAnchoredPosition(this Camera camera, Vector2 position, CanvasRoot canvas) =>
        (camera.WorldToViewport(position) - new Vector2(.5f)) * canvas.rectangle.size;
}
