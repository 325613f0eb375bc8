using Viruzurive.Art.Baking;
using Viruzurive.Art.Fields.Signs;
using Viruzurive.Art.Icons;
using Viruzurive.Art.Shop;

namespace Viruzurive.Art.Windows;

/// <summary>All that windows are put together from, icons included: one atlas for each scale of the screen.</summary>
public static class WindowParts
{
    public static readonly IReadOnlyList<Artwork> All =
    [
        WindowFrame.Frame,
        .. Ribbon.All,
        .. Surfaces.All,
        .. Buttons.All,
        .. Lists.All,
        .. Fields.All,
        .. Bars.All,
        .. Marks.All,
        .. StoreMarks.All,
        .. Lessons.All,
        .. PortraitFrames.All,
        .. Hud.All,
        .. BattleBands.All,
        .. IconBook.All,
        new StandingDrawing("missing", StandIn.Draw),
    ];

    /// <summary>The scale of windows: the largest at which the screen has room for 960 x 720 units.</summary>
    public static float ScaleFor(int screenWidth, int screenHeight) => MathF.Min(screenWidth / 960f, screenHeight / 720f);
}
