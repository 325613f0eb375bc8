using System.Text;
using Viruzurive.Common.Content;

namespace Viruzurive.Engine.Text;

/// <summary>The faces that the game writes with. They come with it: a machine's own fonts differ from the next one's.</summary>
public sealed class Fonts(ContentFolder content)
{
    public const string Folder = "fonts";

    private readonly FontFace[] faces =
    [
        new(content.PathOf("fonts/GentiumBookPlus-Bold.ttf"), thickening: .026f), // its bold is slight beside ink lines
        new(content.PathOf("fonts/Lato-Semibold.ttf")),
        new(content.PathOf("fonts/Lato-Heavy.ttf")),
    ];

    internal FontFace this[Face face] => faces[(int)face];

    /// <summary>Finds a face that has the letter, the wanted one first: players' names may contain letters of any script.</summary>
    internal Face FindFor(Rune letter, Face wanted)
    {
        const ushort Missing = 0;
        if (this[wanted].Measure(letter).Glyph != Missing)
            return wanted;
        for (Face other = 0; (int)other < faces.Length; other++)
            if (this[other].Measure(letter).Glyph != Missing)
                return other;
        return wanted;
    }
}
