/*
 * Shows a battle on the map thorn_pass; BotBattlePage supplies the rest.
 */
namespace Viruzurive.Gallery.Pages;

public sealed class DesertBattlePage : BotBattlePage
{
    public override string name => "battle-desert";

    protected override string map => "thorn_pass";
}
