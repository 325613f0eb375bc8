/*
 * Drives quest tasks through a game whose city is loaded: the tests change the player's statistics
 * and check the progress and the events of a task. Tasks come from Create, which gives the factory
 * the same id and the game's own quest storage each time, so a later task meets what an earlier
 * one left there. The tests therefore put a task away with Release, or end it with Finish, before
 * they make the next.
 */
using Viruzurive.Player.Quests;
using Viruzurive.Player.Quests.Tasks;
using Viruzurive.Player.Statistics;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Player.Quests;

public sealed class TaskTests : IDisposable
{
    /// <summary>
    /// SPEND_ELEMENTS is not in the list, as the first test follows that type through its whole
    /// life.
    /// </summary>
    private static readonly string[] Types =
    [
        "USE_SPELL",
        "GATHER_ELEMENTS",
        "USE_SPELLS_SPELL_BOOK",
        "SPEND_ELEMENTS_SPELL_BOOK",
        "DEFEAT_ARMIES",
        "KILL_HEROES",
        "CAUSE_DAMAGE",
        "HEAL_ALLY",
        "WIN_BATTLES_WITH_HERO_KINDRED",
        "WIN_BATTLES_WITH_HERO_RACE",
        "GRAB_PROVINCES",
        "SAVE_UP_CURRENCY",
        "LEVEL_UP_HEROES",
        "OPEN_CHESTS",
        "TOWER_STEPS_FINISHED",
        "TAKE_DAILY_BONUS",
        "UNLOCK_SPELLS_SPELL_BOOK",
        "UPGRADE_SPELLS_SPELL_BOOK",
        "UPGRADE_BUILDINGS",
        "UPGRADE_INVENTORIES",
        "FULLY_UPGRADE_INVENTORIES",
        "RECEIVE_UNIQUE_INVENTORIES",
        "UPGRADE_HERO",
        "IMPROVE_BUILDING",
        "CHANGE_CITY_NAME",
        "CONQUE_PROVINCE",
    ];

    private readonly FreshFolder folder = new();
    private readonly GameStage game;

    public TaskTests()
    {
        game = new(folder.path, toCity: true);
        // Loading takes many frames, so the game runs until the city stands; before that the
        // services a task needs may not be there.
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
    }

    private IUserStatistics Statistics => game.Services.Require<IUserStatistics>();

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void A_task_counts_what_comes_after_its_start_and_says_once_that_it_is_done()
    {
        Statistics.waterElementsSpentTotal = 12;
        List<string> told = [];
        // The task is made at 12 and started at 13. The step between them is not counted and tells
        // nothing, so the count begins at 13: 15 gives 2, and the fire elements change nothing for
        // a water task.
        ITask task = Follow();
        Statistics.waterElementsSpentTotal = 13;
        Assert.Empty(told);
        task.Start();
        Statistics.waterElementsSpentTotal = 15;
        Statistics.fireElementsSpentTotal = 9;
        Assert.Equal(new TaskProgress(2, 5), task.progress);

        task.Release();
        task = Follow(); // after a restart
        task.Start();
        Statistics.waterElementsSpentTotal = 30;
        Statistics.waterElementsSpentTotal = 40;
        // 30 is 17 past the start, but progress stops at the wanted 5. The further step to 40 adds
        // no line, so "done" stands here once.
        Assert.Equal(["Spend 5: 2", "Spend 5: 2", "Spend 5: 5", "done"], told);
        Assert.Equal(new TaskProgress(5, 5), task.progress);

        task.Finish();
        task = Follow();
        task.Start();
        // The count began at 40, and a total below that would give a negative progress. The 3
        // expected below shows that counting goes on from the cleared value.
        Statistics.waterElementsSpentTotal = 0; // the statistics were cleared
        Statistics.waterElementsSpentTotal = 3;
        Assert.Equal(new TaskProgress(3, 5), task.progress);

        ITask Follow()
        {
            ITask made = Create("SPEND_ELEMENTS", """{"amount": 5, "type": "water"}""", "Spend {amount}");
            made.OnProgressChanged += () => told.Add($"{made.title}: {made.progress.achievedValue}");
            made.OnCompleted += () => told.Add("done");
            return made;
        }
    }

    [Fact]
    public void Every_type_can_be_made_and_begins_with_nothing_done()
    {
        // Holds the parameters of all types together, so that one text serves each of them.
        const string all = """
            {"amount": 3, "type": "fire", "kindred": "FEAT", "race": "ELF", "currency": "silver", "hero_id": "wren", "level": 20, "building_name": "Tower", "grade": 3, "province_id": 5}
            """;
        Assert.All(Types, type =>
        {
            ITask task = Create(type, all, "{kindred}{race}");
            task.Start();
            Assert.Equal((0, false, true), (task.progress.achievedValue, task.completed, task.started));
            // The types share one id in one storage, so each has to be ended before the next
            // begins, or it could meet the state of another.
            task.Finish();
            task.Release();
            Assert.Throws<ArgumentException>(() => Create(type.ToLowerInvariant(), all, ""));
            // The change of the city's name is the one type here that needs no parameters; the
            // others refuse an empty object.
            if (type != "CHANGE_CITY_NAME")
                Assert.Throws<ArgumentException>(() => Create(type, "{}", ""));
        });
    }

    private ITask Create(string type, string parameters, string title) =>
        game.Services.Require<ITasksFactory>().Create("1", type, parameters, title, title, game.Services.Require<IQuestsStorage>());
}
