using Viruzurive.Engine.Drawing;

namespace Viruzurive.Engine.Canvas;

/// <summary>
/// Groups that are shown as one picture: painted at their own size, where nothing blurs, and then faded or grown as a whole.
/// </summary>
internal sealed class GroupPictures(Batch batch)
{
    private const float Alike = .001f;
    private const float TooSmall = .01f;
    private const float Overhang = 64; // units by which shadows, ribbons and corners stand over a window

    private readonly FadingGroups sheets = new(batch, smooth: true);
    private readonly List<(CanvasGroup Group, FadingGroup Picture, Matrix3x2 Place)> painted = [];

    public void Begin()
    {
        sheets.Begin();
        painted.Clear();
    }

    /// <summary>Begins the picture of a group. Everything that is drawn next belongs to it.</summary>
    /// <returns>The transformation for everything that is drawn into the picture; null when the group can be drawn directly.</returns>
    public Matrix3x2? Begin(CanvasGroup group, float scale)
    {
        Matrix3x2 now = group.transform.localToWorld;
        bool isWhole = MathF.Abs(now.M11 / scale - 1) < Alike && MathF.Abs(now.M22 / scale - 1) < Alike && now is { M12: 0, M21: 0 };
        if (
            group.alpha <= 0
            || group.alpha >= 1 && isWhole
            || MathF.Abs(now.M11) < TooSmall * scale
            || !Matrix3x2.Invert(now, out Matrix3x2 inverse)
        )
            return null;
        Matrix3x2 atRest = Matrix3x2.CreateScale(scale);
        atRest.Translation = Vector2.Round(now.Translation);
        FadingGroup picture = sheets.Add(new Corners(group.sceneObject.rectangle.rect.Grown(Overhang), atRest).Bounds);
        Matrix3x2.Invert(atRest, out Matrix3x2 fromRest);
        painted.Add((group, picture, isWhole ? Matrix3x2.Identity : fromRest * now));
        return inverse * atRest;
    }

    public void End()
    {
        if (painted.Count > 0)
            sheets.End();
    }

    public bool Draw(CanvasGroup group, float alpha)
    {
        if (!group.fadesAsOne)
            return false;
        foreach ((CanvasGroup known, FadingGroup picture, Matrix3x2 place) in painted)
        {
            if (known != group)
                continue;
            batch.Draw(picture.Texture, picture.Area, new Corners(picture.Place, place), new Tint(new Vector4(1, 1, 1, alpha)));
            return true;
        }
        return false;
    }

    public void Release() => sheets.Release();
}
