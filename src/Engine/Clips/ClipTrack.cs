using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Clips;

/// <summary>
/// The changes of one property of one child over time. Values ease in and out between two keys; visibility changes at once.
/// </summary>
internal sealed record ClipTrack(ClipTrackKind Kind, string Path, (float At, Vector2 To)[] Keys)
{
    public Transform? FindTarget(Transform top) => Path.Length == 0 ? top : top.FindChild(Path);

    /// <summary>Whether the track has no effect, because the object has no such child or the child can't be faded.</summary>
    public bool IsDead(Transform top) =>
        FindTarget(top) is not { } target || Kind == ClipTrackKind.Opacity && target.sceneObject.Find<IFadable>() is null;

    public Vector2 At(float seconds)
    {
        int next = 0;
        while (next < Keys.Length && Keys[next].At <= seconds)
            next++;
        if (next == 0)
            return Keys[0].To;
        if (next == Keys.Length || Kind == ClipTrackKind.Shown)
            return Keys[next - 1].To;
        float share = (seconds - Keys[next - 1].At) / (Keys[next].At - Keys[next - 1].At);
        return Vector2.Lerp(Keys[next - 1].To, Keys[next].To, share * share * (3 - 2 * share));
    }
}
