using Viruzurive.Common.Logging;

namespace Viruzurive.Engine.Pictures;

/// <summary>The layers of the world's pictures, by name, from the back to the front.</summary>
public sealed class SortingLayers
{
    public const string Default = "Default";

    private readonly List<string> names = [Default];

    /// <summary>Puts layers above those that are known already.</summary>
    public void Add(params ReadOnlySpan<string> above)
    {
        foreach (string name in above)
            if (!names.Contains(name))
                names.Add(name);
    }

    internal int IndexOf(string name)
    {
        int index = names.IndexOf(name);
        if (index >= 0)
            return index;
        Log.Error($"SortingLayers.IndexOf ~ there is no such layer [{name}]");
        names.Add(name);
        return names.Count - 1;
    }
}
