using Viruzurive.Battle.Rules.Teams;
using Viruzurive.BattleView.Cameras;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Units;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.BattleScene.Sequences;

/// <summary>Shows the winners after a battle: the HUD makes room, the camera comes near, and they cheer until the battle is left.</summary>
public sealed class Celebration(SceneManager scene)
{
    private const float CameraSeconds = .6f,
        HudSeconds = .3f,
        Stagger = .13f;
    private const float SunHeight = 50;
    private static readonly Vector2 sunSize = new(900, 620);
    private static readonly Vector4 dusk = new(.05f, .08f, .24f, .5f),
        sunlight = new(1, .8f, .42f, .5f);

    private const float NearestCells = 5,
        FarthestCells = 10;

    /// <summary>
    /// The room around the winners in the picture, in units of the world: a leap above their heads, and weapons to the sides.
    /// </summary>
    private static readonly Vector2 around = new(420, 330);

    /// <summary>The share of the screen's height, from the top, that the banner leaves free for the winners.</summary>
    private const float Free = .62f;

    /// <summary>The share of the screen's height that the field's bounds reach below its edge.</summary>
    private const float Cliff = .1f;

    /// <summary>How far a winner's shadow reaches below the place where he stands, in units of the world.</summary>
    private const float Feet = 20;

    /// <param name="isOurs">Whether the player has won too. Otherwise dusk falls on everybody, and nobody stands in the light.</param>
    public void Begin(Team winner, bool isOurs)
    {
        UnitView[] winners =
        [
            .. winner.units.Select(unit => scene.groundView.GetUnitById(unit)).OfType<UnitView>().Where(view => !view.deathIsShown),
        ];
        scene.idleManager.SetEnabled(false);
        scene.uiGameHud.FadeOut(HudSeconds);
        if (winners.Length == 0)
            return;
        LookAt(winners);
        Darken();
        if (isOurs)
            StandOut(winners);
        for (int i = 0; i < winners.Length; i++)
            scene.groundView.StartRoutine(Cheer(winners[i], i * Stagger));
    }

    private static IEnumerator Cheer(UnitView winner, float delay)
    {
        yield return Wait.Seconds(delay);
        winner.Cheer();
    }

    private void Darken()
    {
        SpriteRenderer cover = scene.groundView.WhiteCover;
        (cover.sceneObject.active, cover.color) = (true, dusk with { W = 0 });
        scene.world.tweens.To(() => cover.alpha, value => cover.alpha = value, dusk.W, CameraSeconds).For(cover);
    }

    /// <summary>The last sun falls on the winners and on the ground where they stand.</summary>
    private void StandOut(UnitView[] winners)
    {
        int lowest = winners.Min(view => view.sortingOrder);
        foreach (UnitView winner in winners)
            winner.ApplySortingIndex(GroundView.CoverSortingIndex + 10 + winner.sortingOrder - lowest);
        SpriteRenderer sun = new SceneObject("Sun", scene.groundView.transform).Add<SpriteRenderer>();
        Vector3 lower = winners[0].transform.position,
            upper = lower;
        foreach (UnitView winner in winners)
            (lower, upper) = (Vector3.Min(lower, winner.transform.position), Vector3.Max(upper, winner.transform.position));
        sun.transform.position = (lower + upper) / 2 + new Vector3(0, SunHeight, 0);
        (sun.sprite, sun.size) = (scene.world.Picture("mark/glow"), new(upper.X - lower.X + sunSize.X, upper.Y - lower.Y + sunSize.Y));
        (sun.sortingLayer, sun.sortingOrder) = (BattleLayers.Ground, GroundView.CoverSortingIndex + 1);
        sun.color = sunlight with { W = 0 };
        scene.world.tweens.To(() => sun.alpha, value => sun.alpha = value, sunlight.W, CameraSeconds).For(sun);
    }

    private void LookAt(UnitView[] winners)
    {
        Vector2 lower = new(winners.Min(view => view.transform.position.X), winners.Min(view => view.transform.position.Y)),
            upper = new(winners.Max(view => view.transform.position.X), winners.Max(view => view.transform.position.Y)),
            seen = upper - lower + around;
        GameCamera camera = scene.gameCamera;
        float cells = Math.Clamp(
            MathF.Max(seen.Y / Free, seen.X / scene.world.view.aspect) / GroundView.CellHeight,
            NearestCells,
            FarthestCells
        );
        // They stand in the middle of what the banner leaves free. Where the field ends below them they stand as low there as they can: nobody
        // wants to see half a screen of nothing.
        float height = cells * GroundView.CellHeight,
            highest = lower.Y - Feet + (Free - .5f) * height,
            withoutVoid = camera.GetBoundings().Bottom + (.5f + Cliff) * height;
        Vector2 middle = (lower + upper) / 2 + new Vector2(0, around.Y * .3f - (1 - Free) / 2 * height);
        middle.Y = MathF.Max(middle.Y, MathF.Min(highest, withoutVoid));
        camera.enableBoundings = false;
        camera.MoveTo(new(middle, 0), Easing.InOutSine, CameraSeconds, null);
        camera.ZoomTo(cells * camera.viewZoomCoefficient, Easing.InOutSine, CameraSeconds, null);
    }
}
