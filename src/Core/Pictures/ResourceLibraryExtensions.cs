using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Resources;

namespace Viruzurive.Core.Pictures;

public static class ResourceLibraryExtensions
{
    private const string StandIn = PictureSheets.Common + "/missing";

    /// <summary>Loads a picture that has to be shown. A missing one is logged, and a striking stand-in takes its place.</summary>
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
