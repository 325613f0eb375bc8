using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.PlayerView.SpellBook;

/// <summary>The icon and amount of one currency that a spell's level costs.</summary>
public sealed class SpellBookInfoReqView : ComponentUnderProfiler
{
    public required Image image { get; init; }
    public required Label text { get; init; }

    public void Init(Sprite sprite, string currency, int count)
    {
        image.sprite = sprite;
        image.SetNativeSize();
        text.ShowPrice(currency, count);
    }
}
