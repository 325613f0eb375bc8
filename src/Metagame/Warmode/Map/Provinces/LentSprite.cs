using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Metagame.Warmode.Map.Provinces;

/// <summary>A picture on the map that changes. Each is given back when the next comes.</summary>
public sealed class LentSprite : Component
{
    private string? shown;

    public required SpriteRenderer picture { get; init; }

    public void Show(string? path)
    {
        if (path == shown)
            return;
        GiveBack();
        (shown, picture.sprite) = (path, path is null ? null : world.resources.LoadPicture(path));
    }

    protected override void Destroyed() => GiveBack();

    private void GiveBack()
    {
        if (picture.sprite is { } before)
            world.resources.Unload(before);
        picture.sprite = null;
    }
}
