namespace Viruzurive.Core.Screens;

/// <summary>How the player touches a map, in points of the world.</summary>
public interface ITouchProvider
{
    Vector2? GetTouchDown();

    /// <summary>How far the map was drawn since the last time.</summary>
    Vector2? GetTouchDrag();
    Vector2? GetTouchUp();
    Vector2 TranslateToWorldSpace(Vector2 screenPosition);
}
