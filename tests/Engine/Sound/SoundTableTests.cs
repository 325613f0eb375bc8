/*
 * Checks that the sound library has a set for each movement joined with each weapon or power, so
 * that no spell names a sound that is not there.
 */
using Viruzurive.Common.Content;
using Viruzurive.Engine.Sound;

namespace Viruzurive.Tests.Engine.Sound;

public sealed class SoundTableTests
{
    /// <summary>
    /// A word added here or to the powers needs five sets in the library, one for each movement.
    /// </summary>
    private static readonly string[] weapons = ["sword", "axe", "hammer", "spear", "claw", "arrow", "stone"];

    // csharpier-ignore
    private static readonly string[] powers =
    [
        "fire", "air", "earth", "water", "thunder", "poison", "life", "light", "dark", "steel", "arcane",
    ];

    [Fact]
    public void A_spell_may_join_any_movement_with_any_weapon_or_power()
    {
        SoundLibrary library = new(ContentFolder.Find());
        // The empty type stands for the bare movement, such as "hit". With 7 weapons and 11 powers
        // that makes 19 types and, times five movements, 95 names.
        string[] types = ["", .. weapons.Concat(powers).Select(type => "_" + type)];
        IEnumerable<string> names = types.SelectMany(type =>
            (string[])["hit" + type, "bullet" + type, "cast_strike" + type, "cast_shoot" + type, "cast_magic" + type]
        );
        Assert.DoesNotContain(names, name => library.FindSet(name) is null);
    }
}
