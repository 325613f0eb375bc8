using Viruzurive.BattleView.Effects;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Bullets;

/// <summary>How bullets get from one place to another. Both may move meanwhile.</summary>
public static class Flight
{
    /// <summary>Flies in a straight line, with the bullet turned in its direction. The bullet's effect ends on arrival.</summary>
    /// <param name="sky">
    /// The parent of flying bullets. It is no unit's object, so that the bullets aren't turned or mirrored with a unit.
    /// </param>
    /// <param name="speed">Units of the world in a second.</param>
    public static IEnumerator Fly(ParticleDescription bullet, Transform sky, Func<Vector3> from, Func<Vector3> to, float speed)
    {
        Transform flying = bullet.GetOwner().transform;
        Vector2 size = Vector2.Abs(flying.lossyScale);
        flying.SetParent(sky);
        flying.localScale = new(size / Vector2.Abs(sky.lossyScale), 1);
        float way = 0;
        while (bullet.Exists())
        {
            Vector3 start = from(),
                end = to(),
                ahead = end - start;
            flying.position = Vector3.Lerp(start, end, way);
            if (ahead != Vector3.Zero)
                flying.localRotation = MathF.Atan2(ahead.Y, ahead.X) * (180 / MathF.PI);
            if (way >= 1)
                break;
            yield return null;
            float distance = ahead.Length();
            way = distance > 0 ? Math.Min(way + bullet.world.time.delta * speed / distance, 1) : 1;
        }
        bullet.Stop();
    }

    /// <summary>The point near or above the screen's upper edge from which a bullet falls onto its target at an angle.</summary>
    /// <param name="degrees">The angle between the bullet's path and the vertical. With a positive one it comes from the right.</param>
    public static Vector3 FindSky(Camera camera, Vector3 target, float degrees)
    {
        Vector2 screen = camera.pixelSize,
            goal = camera.WorldToScreen(new(target.X, target.Y));
        float quarter = screen.Y / 4,
            rise = quarter + MathF.Max(screen.Y - goal.Y, quarter);
        Vector2 start = camera.ScreenToWorld(goal + new Vector2(rise * MathF.Tan(degrees * (MathF.PI / 180)), rise));
        Vector2 way = start - new Vector2(target.X, target.Y);
        float most = screen.Length();
        if (way.Length() > most)
            way = Vector2.Normalize(way) * most;
        return target + new Vector3(way, 0);
    }
}
