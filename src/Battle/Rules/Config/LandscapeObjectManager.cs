/*
 * Keeps an editable list of landscape objects and finds them by id. The constructor fills the list
 * with copies whose image paths use forward slashes, so later changes to the source collection
 * don't reach it.
 */
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Rules.Config;

public sealed class LandscapeObjectManager(IEnumerable<LandscapeObject> objects) : ObjectUnderProfiler
{
    public readonly List<LandscapeObject> objects = [.. objects.Select(WithSlashes)];

    /// <summary>
    /// A linear search: of several objects with the same id the first wins, and an unknown id gives
    /// null.
    /// </summary>
    public LandscapeObject? GetById(string id)
    {
        foreach (LandscapeObject thing in objects)
            if (thing.id == id)
                return thing;
        return null;
    }

    public void AddNew(LandscapeObject? thing)
    {
        if (thing is not null)
            objects.Add(thing);
    }

    /// <summary>
    /// Records compare by value, so an equal copy is enough to remove the first match.
    /// </summary>
    public void Delete(LandscapeObject? thing)
    {
        if (thing is not null)
            objects.Remove(thing);
    }

    private static LandscapeObject WithSlashes(LandscapeObject thing) => thing with { image = thing.image?.Replace('\\', '/') };
}
