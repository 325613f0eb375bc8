using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Resources;

namespace Viruzurive.BattleScene.Hud;

/// <summary>Portraits and spell icons of one battle. Each is loaded once, and all are given back together.</summary>
public sealed class HudPictures(ResourceLibrary resources) : ObjectUnderProfiler, IReleasable
{
    private readonly Dictionary<string, Sprite?> pictures = new(StringComparer.Ordinal);

    /// <param name="path">The picture's path, as the records of heroes and spells have it; empty where there is no picture.</param>
    public Sprite? Find(string path)
    {
        if (path.Length == 0)
            return null;
        if (!pictures.TryGetValue(path, out Sprite? found))
            pictures.Add(path, found = resources.LoadPicture(path));
        return found;
    }

    /// <summary>Finds a picture that may be missing, since not every hero has one.</summary>
    public Sprite? FindOptional(string path)
    {
        if (!pictures.TryGetValue(path, out Sprite? found))
            pictures.Add(path, found = resources.Load<Sprite>(path));
        return found;
    }

    public void Release()
    {
        foreach (Sprite? picture in pictures.Values)
            if (picture is not null)
                resources.Unload(picture);
        pictures.Clear();
    }
}
