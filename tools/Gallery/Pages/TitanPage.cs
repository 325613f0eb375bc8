using Viruzurive.Battle.Rules.Maps;

namespace Viruzurive.Gallery.Pages;

/// <summary>A fighter as large as four cells, against three of usual size.</summary>
public sealed class TitanPage : BotBattlePage
{
    public override string name => "battle-titan";

    protected override string map => "ash_crown";
    protected override LevelConfig level =>
        new()
        {
            levelName = map,
            player = ["WREN:PVP", "ALDOUS:PVP", "MOREL:PVP"],
            enemy = ["GATEWARDEN"],
        };
}
