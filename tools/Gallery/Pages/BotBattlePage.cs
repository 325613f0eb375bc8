/*
 * Plays the base battle page with three named heroes and an injection whose IsHeroBot returns true
 * whatever flag or team it is given, so the heroes of both sides count as bots and need no input.
 */
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.BattleScene;
using Viruzurive.Metagame.BattleSetup;

namespace Viruzurive.Gallery.Pages;

/// <summary>A battle in the widest view, with the computer on both sides.</summary>
public class BotBattlePage : BattlePage
{
    public override string name => "battle-bots";

    protected override float? cells => 10;
    protected override LevelConfig level => base.level with { player = ["WREN:PVP", "ALDOUS:PVP", "MOREL:PVP"] };

    protected override BattleInjection MakeInjection() => new BotsOnly();

    private sealed class BotsOnly : DefaultBattleInjection
    {
        public override bool IsHeroBot(bool isBot, Team team) => true;
    }
}
