using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Game.Core.Pictures;

/// <summary>Holds a picture of a large sheet for the image on its object, and gives it back with that or for the next one: the sheet goes with its last user.</summary>
public sealed class LentPicture : Component
{
    private Sprite? shown;

    /// <param name="path">None for no picture.</param>
    public void Show(string? path)
    {
        Sprite? before = shown;
        Get<Image>().sprite = shown = path is null ? null : world.resources.LoadPicture(path);
        GiveBack(before);
    }

    protected override void Destroyed() => GiveBack(shown);

    private void GiveBack(Sprite? picture)
    {
        if (picture is not null) world.resources.Unload(picture);
    }
}
