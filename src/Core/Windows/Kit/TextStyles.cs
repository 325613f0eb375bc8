/*
 * Holds the tints and ready-made text styles that the interface's labels are built from, and wraps
 * a title in colour and bold markup to set before a tooltip's text. The private tints are shared
 * by many styles, so changing one of them recolours each style built on it. Callers pass a style
 * as it stands or copy it by a with expression that replaces single values, which leaves the
 * shared style untouched. Titled returns markup within the string, so its title gets its colour
 * from there and not from a style.
 */
using Viruzurive.Engine.Drawing;

namespace Viruzurive.Core.Windows.Kit;

/// <summary>Every way in which the interface writes. Sizes are units.</summary>
public static class TextStyles
{
    /// <summary>
    /// Static fields are initialised in the order in which they are written. These tints must stay
    /// above the styles that use them, or those styles would be built with unset tints.
    /// </summary>
    private static readonly Tint ink = Tint.Parse("#2A1B2E"),
        text = Tint.Parse("#3A2430"),
        quiet = Tint.Parse("#7A5F58"),
        cream = Tint.Parse("#FFF3D6"),
        onButton = Tint.Parse("#4A2C2A");

    /// <summary>The colour of bonuses that are added to a number.</summary>
    public static readonly Tint More = Tint.Parse("#2E8B7D");

    public static readonly TextStyle WindowTitle = new(Face.Title, 29, cream)
    {
        Halo = ink,
        HaloWidth = 2,
        Drop = 1.6f,
    };
    public static readonly TextStyle Heading = new(Face.Title, 24, text);
    public static readonly TextStyle Body = new(Face.Body, 16, text);
    public static readonly TextStyle Message = new(Face.Body, 18.5f, text);
    public static readonly TextStyle Quiet = new(Face.Body, 14, quiet);
    public static readonly TextStyle Label = new(Face.Bold, 16, text);
    /// <summary>
    /// RewardCard writes its amount in this style at size 20, so a new face or tint reaches the
    /// cards too, but a new size doesn't.
    /// </summary>
    public static readonly TextStyle RowTitle = new(Face.Bold, 16.5f, text);
    public static readonly TextStyle MainButton = new(Face.Bold, 19, cream) { Halo = Tint.Parse("#174A4C") };
    public static readonly TextStyle SecondButton = new(Face.Bold, 18, onButton);
    public static readonly TextStyle PriceButton = new(Face.Bold, 19, onButton);
    public static readonly TextStyle OffButton = new(Face.Bold, 18, Tint.Parse("#6E5A4C"));
    public static readonly TextStyle TabOpen = new(Face.Bold, 16.5f, text);
    public static readonly TextStyle TabClosed = new(Face.Bold, 16.5f, Tint.Parse("#FFEFCF"))
    {
        Halo = Tint.Parse("#5B3A29"),
        HaloWidth = 1.3f,
    };
    public static readonly TextStyle OnBar = new(Face.Bold, 13.5f, Tint.Parse("#FFF6E0")) { Halo = ink };
    public static readonly TextStyle OnBadge = new(Face.Bold, 14.5f, Tint.Parse("#FFF6E4"));
    public static readonly TextStyle OnLevel = new(Face.Title, 20, cream) { Halo = ink, Drop = 1 };
    public static readonly TextStyle OnWood = new(Face.Bold, 15, cream);
    public static readonly TextStyle OnPicture = new(Face.Bold, 18, cream)
    {
        Halo = ink,
        HaloWidth = 2,
        Drop = 1,
    };
    public static readonly TextStyle SceneTitle = new(Face.Title, 44, cream)
    {
        Halo = ink,
        HaloWidth = 3,
        Drop = 2,
    };
    public static readonly TextStyle SceneText = new(Face.Body, 20, cream)
    {
        Halo = ink,
        HaloWidth = 2,
        Drop = 1,
    };
    public static readonly TextStyle Money = new(Face.Bold, 18, Tint.Parse("#FFF0CE"));
    public static readonly TextStyle Field = new(Face.Bold, 17, text);
    public static readonly TextStyle FieldHint = new(Face.Body, 16, Tint.Parse("#A58F78"));
    /// <summary>
    /// The tint is the same as the one written out in Titled; change both together, or titles
    /// inside tooltips will differ from this style.
    /// </summary>
    public static readonly TextStyle TooltipTitle = new(Face.Bold, 15.5f, Tint.Parse("#FFD98A"));
    /// <summary>
    /// TooltipTemplate takes this at size 16, so the 14 here has no effect on that tooltip.
    /// </summary>
    public static readonly TextStyle TooltipText = new(Face.Body, 14, Tint.Parse("#F6E6CC"));

    /// <summary>A tooltip's text with its title before it.</summary>
    public static string Titled(string title, string text) => $"<color=#FFD98A><b>{title}</b></color>{text}";
}
