/*
 * Passes a row of names to ContextNameHelper and checks which underscores become slashes, so that
 * names with a common beginning can share a submenu.
 */
using Viruzurive.Game.Tools;

namespace Viruzurive.Tests.Game.Tools;

public sealed class ContextNameHelperTests
{
    /// <summary>
    /// Names come out in capitals and without repeats, and their order counts: "A A_B" gives two
    /// paths, "A_B A" only one.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("unit_a", "UNIT_A")]
    [InlineData("lone", "LONE")]
    [InlineData("a_b A_B", "A_B")]
    [InlineData("A A_B", "A A/B")]
    [InlineData("A_B A", "A_B")]
    [InlineData("A_B_C_D A_B_C_E A_B_F A_G H", "A_B/C_D A_B/C_E A_B/F A_G H")]
    [InlineData(
        "UNIT_HERO_A UNIT_HERO_B UNIT_HERO_C UNIT_TITAN_A SPELL_FIRE_BALL SPELL_FIRE_WALL SPELL_AIR",
        "UNIT_HERO/A UNIT_HERO/B UNIT_HERO/C UNIT_TITAN_A SPELL_FIRE/BALL SPELL_FIRE/WALL SPELL_AIR"
    )]
    [InlineData("X_A_1 X_A_2 X_B_1", "X_A/1 X_A/2 X_B_1")]
    [InlineData("X_A_1 X_A_2 X_A_3", "X_A_1 X_A_2 X_A_3")]
    [InlineData("P_Q_R_1 P_Q_R_2 P_Q_R_3 P_S", "P_Q_R/1 P_Q_R/2 P_Q_R/3 P_S")]
    [InlineData("A_B A_C D", "A_B A_C D")]
    public void Names_are_grouped_into_menu_paths(string names, string paths)
    {
        ContextNameHelper helper = new();
        // RemoveEmptyEntries makes the empty row an empty list, not one empty name.
        helper.DoWork(names.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        Assert.Equal(paths, string.Join(' ', helper.names));
    }
}
