using Viruzurive.Common.Content;

namespace Viruzurive.Engine.Text;

/// <summary>The faces that the game writes with. They come with it: a machine's own fonts differ from the next one's.</summary>
public sealed class Fonts(ContentFolder content)
{
    private readonly FontFace[] faces =
    [
        new(content.PathOf("fonts/GentiumBookPlus-Bold.ttf"), thickening: .026f),   // its bold is slight beside ink lines
        new(content.PathOf("fonts/Lato-Semibold.ttf")),
        new(content.PathOf("fonts/Lato-Heavy.ttf")),
    ];

    internal FontFace this[Face face] => faces[(int)face];
}
