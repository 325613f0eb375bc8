namespace Viruzurive.Core.Screens;

/// <summary>How the player touches a map, in points of the world.</summary>
public interface ITouchProvider
{
    Vector2? GetTouchDown();

    /// <summary>The distance by which the player has dragged the map since the last call.</summary>
    Vector2? GetTouchDrag();
    Vector2? GetTouchUp();
    Vector2 TranslateToWorldSpace(Vector2 screenPosition);
}
