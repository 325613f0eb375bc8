using Viruzurive.Common.Lifetime;

namespace Viruzurive.Engine.Drawing;

/// <summary>
/// Shows things made of several pieces half transparent, each as one picture: piece by piece, the lower ones would shine through. All
/// groups of a frame are painted before its picture begins, since every change of the target costs time.
/// </summary>
/// <param name="smooth">Whether the groups are drawn smoothly, as those need it that grow or turn.</param>
public sealed class FadingGroups(Batch batch, bool smooth = false) : IReleasable
{
    private const int PatientFrames = 120;

    private readonly List<Texture> sheets = [];
    private int sheet = -1;
    private int spareFrames;

    private float leastHeight => MathF.Ceiling(batch.screenSize.Y / 2);
    private Vector2 at;
    private float rowTop;

    /// <summary>
    /// Forgets the groups of the last frame. Called every frame, it also frees a sheet that was not needed, or not in its size, for a
    /// while.
    /// </summary>
    public void Begin()
    {
        bool isSpare = sheet < sheets.Count - 1 || sheets.Count > 0 && rowTop <= leastHeight && sheets[^1].height > leastHeight;
        spareFrames = isSpare ? spareFrames + 1 : 0;
        if (spareFrames > PatientFrames)
        {
            sheets[^1].Release();
            sheets.RemoveAt(sheets.Count - 1);
            spareFrames = 0;
        }
        (sheet, at, rowTop) = (-1, default, 0);
    }

    /// <summary>
    /// Begins a group: all that is drawn from now on, at its usual place, belongs to it until the next one is added or <see cref="End"/> is
    /// called.
    /// </summary>
    /// <param name="bounds">An area that holds the whole group.</param>
    public FadingGroup Add(Rectangle bounds)
    {
        Vector2 lower = new(MathF.Floor(bounds.Left), MathF.Floor(bounds.Bottom)),
            size = new Vector2(MathF.Ceiling(bounds.Right), MathF.Ceiling(bounds.Top)) - lower;
        Vector2 corner = FindRoom(size);
        Texture picture = sheets[sheet];
        batch.Into(picture, corner - lower);
        batch.clip = new(lower, size);
        return new(picture, new((int)corner.X, (int)(picture.height - corner.Y - size.Y), (int)size.X, (int)size.Y), new(lower, size));
    }

    public void End() => batch.ToScreen();

    public void Release()
    {
        foreach (Texture each in sheets)
            each.Release();
        sheets.Clear();
    }

    private Vector2 FindRoom(Vector2 size)
    {
        if (sheet >= 0 && at.X + size.X > sheets[sheet].width)
            at = new(0, rowTop);
        if (sheet < 0 || size.X > sheets[sheet].width || at.Y + size.Y > sheets[sheet].height)
            Turn(size);
        Vector2 corner = at;
        rowTop = MathF.Max(rowTop, at.Y + size.Y);
        at.X += size.X;
        return corner;
    }

    // Goes on to the next sheet that is large enough, or to a new one. Smaller sheets on the way are freed.
    private void Turn(Vector2 size)
    {
        sheet++;
        (at, rowTop) = (default, 0);
        while (sheet < sheets.Count && (sheets[sheet].width < size.X || sheets[sheet].height < size.Y))
        {
            sheets[sheet].Release();
            sheets.RemoveAt(sheet);
        }
        if (sheet == sheets.Count)
        {
            Vector2 wanted = Vector2.Max(size, new(batch.screenSize.X, leastHeight));
            sheets.Add(batch.textures.CreateTarget((int)wanted.X, (int)wanted.Y, smooth));
        }
        batch.Into(sheets[sheet]);
        batch.Clear(Tint.None);
    }
}
