/*
 * Holds the shared colours as static values, set once when the class is first used. Pen takes Ink
 * for its silhouettes and inner lines, and Colours.Lit mixes towards Sunlight, so a change to
 * either shows in drawings that never name it. Rarity is an array whose elements remain writable,
 * so callers must only read them.
 */
using SkiaSharp;

namespace Viruzurive.Art.Drawing;

/// <summary>The colours that mean one thing in all pictures. A landscape has its own besides.</summary>
public static class Palette
{
    /// <summary>
    /// Six hex digits give an opaque colour; Faded makes it transparent where needed. Text that
    /// Parse can't read throws while the class is being set up, which makes the whole palette
    /// unusable, not just one entry.
    /// </summary>
    public static readonly SKColor Ink = SKColor.Parse("#2A1B2E"),
        Violet = SKColor.Parse("#38244F"),
        Sunlight = SKColor.Parse("#FFEFC4"),
        Fire = SKColor.Parse("#F2672A"),
        Air = SKColor.Parse("#BFE3F2"),
        Earth = SKColor.Parse("#8DB346"),
        Water = SKColor.Parse("#2F7FD1"),
        Health = SKColor.Parse("#E2445C"),
        Moves = SKColor.Parse("#F2C53D"),
        Ours = SKColor.Parse("#3F6BEA"),
        Theirs = SKColor.Parse("#E0392F"),
        Feat = SKColor.Parse("#5E9E4B"),
        Nomads = SKColor.Parse("#D9A35B"),
        Damned = SKColor.Parse("#6E4A9E"),
        Champions = SKColor.Parse("#B73A3A"),
        Wise = SKColor.Parse("#3B6FB5"),
        Grass = SKColor.Parse("#7EA866"),
        Stream = SKColor.Parse("#5FA3A8"),
        Parchment = SKColor.Parse("#F3E3C3"),
        Paper = SKColor.Parse("#FCF3DD"),
        Well = SKColor.Parse("#E4CEA3"),
        Cream = SKColor.Parse("#FFF3D6"),
        Wood = SKColor.Parse("#5B3A29"),
        WoodLight = SKColor.Parse("#7E543A"),
        WoodDark = SKColor.Parse("#3D2521"),
        Brass = SKColor.Parse("#D9A441"),
        BrassLight = SKColor.Parse("#FBE2A0"),
        BrassDark = SKColor.Parse("#98622A"),
        Accept = SKColor.Parse("#2E8B7D"),
        Wine = SKColor.Parse("#8C2B43"),
        Plum = SKColor.Parse("#38243C"),
        Text = SKColor.Parse("#3A2430"),
        QuietText = SKColor.Parse("#7A5F58");

    /// <summary>The colours of rarity, from common to legendary.</summary>
    public static readonly SKColor[] Rarity =
    [
        SKColor.Parse("#B8AFA0"),
        SKColor.Parse("#4C8FD6"),
        SKColor.Parse("#A25AD1"),
        SKColor.Parse("#F0A030"),
    ];
}
