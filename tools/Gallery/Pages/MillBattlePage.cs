/*
 * Runs a bot battle on the map old_mill.
 */
namespace Viruzurive.Gallery.Pages;

public sealed class MillBattlePage : BotBattlePage
{
    public override string name => "battle-mill";

    protected override string map => "old_mill";
}
