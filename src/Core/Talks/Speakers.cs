using Viruzurive.Common.Texts;

namespace Viruzurive.Core.Talks;

/// <summary>
/// Those who speak in written talks without being a certain fighter. People of the story have a figure and a name, and never have to be on
/// the field.
/// </summary>
public static class Speakers
{
    /// <summary>The first of the player's heroes, whoever that is.</summary>
    public const string Hero = "hero";

    /// <summary>Nobody speaks: the line is told by a narrator.</summary>
    public const string Nobody = "";

    public static string PortraitOf(string character) => $"Atlas/HeroAvatars/{character}";

    public static string NameKeyOf(string character) => $"hero/ID_{character.ToUpperInvariant().Replace('-', '_')}_SHORT_NAME";

    public static string NameOf(string character) => character.Length == 0 ? "" : Localization.Loc(NameKeyOf(character));
}
