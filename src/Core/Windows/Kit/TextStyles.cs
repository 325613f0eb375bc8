using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Text;

namespace Viruzurive.Core.Windows.Kit;

/// <summary>Every way in which the interface writes. Sizes are units.</summary>
public static class TextStyles
{
    private static readonly Tint ink = Tint.Parse("#2A1B2E"),
        text = Tint.Parse("#3A2430"),
        quiet = Tint.Parse("#7A5F58"),
        cream = Tint.Parse("#FFF3D6"),
        onButton = Tint.Parse("#4A2C2A");

    /// <summary>The colour of bonuses that are added to a number.</summary>
    public static readonly Tint More = Tint.Parse("#2E8B7D");

    public static readonly TextStyle WindowTitle =
            new(Face.Title, 29, cream)
            {
                Halo = ink,
                HaloWidth = 2,
                Drop = 1.6f,
            },
        Heading = new(Face.Title, 24, text),
        Body = new(Face.Body, 16, text),
        Message = new(Face.Body, 18.5f, text),
        Quiet = new(Face.Body, 14, quiet),
        Label = new(Face.Bold, 16, text),
        RowTitle = new(Face.Bold, 16.5f, text),
        MainButton = new(Face.Bold, 19, cream) { Halo = Tint.Parse("#174A4C") },
        SecondButton = new(Face.Bold, 18, onButton),
        PriceButton = new(Face.Bold, 19, onButton),
        OffButton = new(Face.Bold, 18, Tint.Parse("#6E5A4C")),
        TabOpen = new(Face.Bold, 16.5f, text),
        TabClosed = new(Face.Bold, 16.5f, Tint.Parse("#FFEFCF")) { Halo = Tint.Parse("#5B3A29"), HaloWidth = 1.3f },
        OnBar = new(Face.Bold, 13.5f, Tint.Parse("#FFF6E0")) { Halo = ink },
        OnBadge = new(Face.Bold, 14.5f, Tint.Parse("#FFF6E4")),
        OnLevel = new(Face.Title, 20, cream) { Halo = ink, Drop = 1 },
        OnWood = new(Face.Bold, 15, cream),
        OnPicture =
            new(Face.Bold, 18, cream)
            {
                Halo = ink,
                HaloWidth = 2,
                Drop = 1,
            },
        SceneTitle =
            new(Face.Title, 44, cream)
            {
                Halo = ink,
                HaloWidth = 3,
                Drop = 2,
            },
        SceneText =
            new(Face.Body, 20, cream)
            {
                Halo = ink,
                HaloWidth = 2,
                Drop = 1,
            },
        Money = new(Face.Bold, 18, Tint.Parse("#FFF0CE")),
        Field = new(Face.Bold, 17, text),
        FieldHint = new(Face.Body, 16, Tint.Parse("#A58F78")),
        TooltipTitle = new(Face.Bold, 15.5f, Tint.Parse("#FFD98A")),
        TooltipText = new(Face.Body, 14, Tint.Parse("#F6E6CC"));

    /// <summary>A tooltip's text with its title before it.</summary>
    public static string Titled(string title, string text) => $"<color=#FFD98A><b>{title}</b></color>{text}";
}
