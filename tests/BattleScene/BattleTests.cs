/*
 * Plays whole battles between two computer-led teams of three and checks the outcome against what
 * was shown. Fight draws the map and the fighters from a seed, starts the game on a stage, runs it
 * until there is a winner and then lets ShownBattle judge the recorded battle. The content is
 * loaded once and shared by the tests.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.BattleScene;
using Viruzurive.Common.Content;

namespace Viruzurive.Tests.BattleScene;

public sealed class BattleTests
{
    private static readonly BattleContent content = BattleContent.Load(ContentFolder.Find());

    /// <summary>All maps but those of the tutorial, where nobody acts until the teacher lets him.</summary>
    private static readonly string[] maps =
    [
        .. Directory
            .GetFiles(ContentFolder.Find().PathOf("Configs/Maps"), "*.json")
            .Select(file => Path.GetFileNameWithoutExtension(file)!)
            .Where(static name => !name.StartsWith("tutorial", StringComparison.Ordinal))
            .Order(StringComparer.Ordinal),
    ];

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    public void Bots_on_both_sides_fight_to_the_end_and_the_screen_has_no_part_in_it(int seed) => Fight(seed);

    [Fact(Explicit = true)]
    public void Fifty_battles_end_by_themselves()
    {
        for (int seed = 100; seed < 150; seed++)
            Fight(seed);
    }

    private static void Fight(int seed)
    {
        // The map, the player's team and the enemy's team are drawn from one Random in this order,
        // so a seed gives the same line-up again while the lists keep their content and order.
        // Another draw in between would change the battle behind a seed.
        Random chance = new(seed);
        string[] fighters =
        [
            .. content
                .heroes.Where(hero => !hero.systemCharacter && !hero.titan)
                .Select(hero => hero.aiScheme.Length > 0 ? hero.id : hero.id + ":PVP"),
        ];
        LevelConfig level = new()
        {
            levelName = maps[chance.Next(maps.Length)],
            player = [.. chance.GetItems(fighters, 3)],
            enemy = [.. chance.GetItems(fighters, 3)],
        };
        using BattleStage battle = new(level, new BotsOnly(), starts: false, seed: seed);
        ShownBattle shown = new(battle.Scene, level);
        BattleInjection.current!.StartGame();

        try
        {
            // The pattern also holds when Context is null, so the run ends on a winner or on a
            // closed scene.
            battle.RunUntil(() => SceneManager.Context is not { winner: null }, mostSeconds: 4000);
        }
        catch (TimeoutException late)
        {
            throw new TimeoutException(
                $"{level.levelName}: {string.Join(",", level.player)} against {string.Join(",", level.enemy)} stands still after {shown.turns} turns: {battle.Scene.context.activeUnit}, {battle.Scene.context.control}",
                late
            );
        }
        Assert.Empty(shown.wrongNumbers);
        shown.AssertSameWithoutScreen();
    }
}
