using Viruzurive.Engine.Drawing;

namespace Viruzurive.BattleScene.Hud;

/// <summary>How the HUD writes: light letters with a dark line around them, since there are no panels behind them.</summary>
public static class HudStyles
{
    private static readonly Tint ink = Tint.Parse("#2A1B2E"),
        cream = Tint.Parse("#FFF6E0");

    public static readonly TextStyle Name = new(Face.Title, 19, cream)
    {
        Halo = ink,
        HaloWidth = 2,
        Drop = 1.2f,
    };
    public static readonly TextStyle Number = new(Face.Bold, 17, cream)
    {
        Halo = ink,
        HaloWidth = 1.9f,
        Drop = 1,
    };
    public static readonly TextStyle Cost = new(Face.Bold, 16, Tint.White);
    public static readonly TextStyle Health = new(Face.Bold, 14, cream) { Halo = ink, HaloWidth = 1.7f };
    public static readonly TextStyle Round = new(Face.Title, 54, cream)
    {
        Halo = ink,
        HaloWidth = 3,
        Drop = 2,
    };
    public static readonly TextStyle Result = new(Face.Title, 38, cream)
    {
        Halo = ink,
        HaloWidth = 2.6f,
        Drop = 1.8f,
    };
    public static readonly TextStyle Experience = new(Face.Bold, 25, Tint.Parse("#FFE08A"))
    {
        Halo = ink,
        HaloWidth = 2.4f,
        Drop = 1.4f,
    };

    /// <summary>Sets off the first line of what a tooltip says.</summary>
    public static string WithTitle(string text)
    {
        int end = text.IndexOf('\n', StringComparison.Ordinal);
        return end < 0 ? text : TextStyles.Titled(text[..end], text[end..]);
    }
}
