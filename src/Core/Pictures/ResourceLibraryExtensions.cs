using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Resources;

namespace Viruzurive.Core.Pictures;

public static class ResourceLibraryExtensions
{
    private const string StandIn = PictureSheets.Common + "/missing";

    /// <summary>For whoever has to show something: what is missing is told, and something that can't be overlooked stands in its place.</summary>
    /// <returns>None only in a world without a screen.</returns>
    public static Sprite? LoadPicture(this ResourceLibrary resources, string path)
    {
        if (resources.Load<Sprite>(path) is { } found)
            return found;
        Sprite? standIn = resources.Load<Sprite>(StandIn);
        if (standIn is not null)
            Log.Error($"ResourceLibrary.LoadPicture ~ there is no picture [{path}]");
        return standIn;
    }
}
