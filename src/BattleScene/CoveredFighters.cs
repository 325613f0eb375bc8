using Viruzurive.BattleView.Units;

namespace Viruzurive.BattleScene;

/// <summary>Tells whether something on the screen would lie over a fighter.</summary>
internal static class CoveredFighters
{
    /// <summary>Half a fighter's width, as a share of his height.</summary>
    private const float HalfWide = .35f;

    /// <param name="place">A part of the screen, in pixels.</param>
    public static bool IsAnyIn(SceneManager scene, Rectangle place)
    {
        foreach (UnitView view in scene.groundView.units.Values)
        {
            if (!view.unit.alive)
                continue;
            Vector2 feet = ToScreen(view.transform.position),
                head = ToScreen(view.topPosition),
                side = new((head.Y - feet.Y) * HalfWide, 0);
            if (place.Touches(Rectangle.Between(feet - side, head + side)))
                return true;
        }
        return false;

        Vector2 ToScreen(Vector3 at) => scene.cameras.main.WorldToScreen(new(at.X, at.Y));
    }
}
