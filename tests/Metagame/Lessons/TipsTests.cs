/*
 * Shows each automatic tip in a game of its own and clicks about at random until the tip should
 * have been learnt. The constructor builds a copy of the content in which all these tips wait for
 * a MessageDialog to open. For each tip of a section, Enter starts a new game in which the other
 * lessons are already completed, and the test opens the dialog that sets the tip off. The test is
 * explicit, so it runs only when asked for.
 */
using System.Text.Json.Nodes;
using Viruzurive.Common.Content;
using Viruzurive.Player.Lessons;
using Viruzurive.PlayerView.Hints;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame.Warmode;

namespace Viruzurive.Tests.Metagame.Lessons;

/// <summary>Every tip of the game. Here each one appears over a message, whatever it normally waits for.</summary>
public sealed class TipsTests : IDisposable
{
    private const string File = "Tutorial.json";

    private readonly FreshFolder folder = new(),
        contentCopy = new();
    private readonly JsonNode lessons;
    private readonly JsonNode[] tips;
    private GameStage? game;

    public TipsTests()
    {
        string content = ContentFolder.Find().Root;
        // Everything at the top of the content folder is linked except the lessons. Their file is
        // written anew below, and writing through a link could change the real content.
        foreach (string part in Directory.EnumerateFileSystemEntries(content))
            if (Path.GetFileName(part) != File)
                FreshFolder.Link(part, contentCopy[Path.GetFileName(part)]);
        lessons = JsonNode.Parse(System.IO.File.ReadAllText(Path.Combine(content, File)))!;
        // These are the very nodes inside the parsed document, not copies. Changing them changes
        // what is written out, and Enter can recognise a tip by reference.
        tips = [.. lessons["scenarios"]!.AsArray().Where(scenario => scenario!["autoRun"] is not null).Select(scenario => scenario!)];
        foreach (JsonNode tip in tips)
            (tip["activationEventId"], tip["activationEventParameters"]) = ("Common/Widget Opened", nameof(MessageDialog));
        System.IO.File.WriteAllText(contentCopy[File], lessons.ToJsonString());
    }

    public void Dispose()
    {
        game?.Dispose();
        folder.Dispose();
        contentCopy.Dispose();
    }

    /// <summary>SHOTS=some-folder/ ./test -explicit only -method "*leave_every_tip_behind*" also takes a picture of each.</summary>
    [Theory(Explicit = true)]
    [InlineData("CityBuilder")]
    [InlineData("Warmode")]
    [InlineData("Battle")]
    public void Two_hundred_wild_clicks_leave_every_tip_behind(string section)
    {
        // The fixed seed gives the same numbers in each run. The generator is shared by the tips
        // of a section, so the clicks for one tip depend on those before it.
        Random random = new(3);
        // A tip of "Metagame" is tried both in the town and on the map, but not in battle. Other
        // tips are tried only in their own section.
        foreach (
            JsonNode tip in tips.Where(tip =>
                tip["gameDataSection"]!.ToString() is var taught && (taught == section || taught == "Metagame" && section != "Battle")
            )
        )
        {
            string id = tip["id"]!.ToString();
            Enter(section, tip, folder[id]);
            ITutorialStorage learnt = game!.Services.Require<ITutorialStorage>();
            game.Services.Require<IMessageDialog>().ShowMessage(id, null);
            game.Run(1);
            // The tip must have started, unless it has already been completed within that second.
            Assert.True(game.Services.Require<ITutorial>().isRunning || learnt.ScenarioCompleted(id), id);
            if (Environment.GetEnvironmentVariable("SHOTS") is { } shots)
            {
                game.Stage.Step();
                game.Stage.Save($"{shots}{section}-{id}.png");
            }
            WildPlayer wild = new(game, random);
            bool isLearnt = false; // the tips about boosters are forgotten again with each visit to the map, until their window has been seen
            for (int clicks = 0; clicks < 200; clicks++)
            {
                wild.Click();
                isLearnt |= learnt.ScenarioCompleted(id);
            }
            if (!isLearnt)
            {
                // By chance not one click has hit what is bright.
                game.Stage.Click(game.Stage.world.scenes.FindAll<Backlight>().First(hole => hole.invitation is not null).invitation!.Value);
                game.Run(2);
            }
            Assert.True(isLearnt || learnt.ScenarioCompleted(id), id);
        }
    }

    /// <summary>
    /// Ends the game of the tip before and starts one in the given player's folder, so no progress
    /// passes from tip to tip. A battle is reached through the war mode.
    /// </summary>
    private void Enter(string section, JsonNode tip, string player)
    {
        game?.Dispose();
        Directory.CreateDirectory(player);
        game = new(
            player,
            toMenu: section != "CityBuilder",
            toCity: section == "CityBuilder",
            content: new(contentCopy.path),
            before: preferences =>
            {
                // What tips lead to is there: the events of a town that has grown.
                if (section == "CityBuilder")
                    foreach (string hero in (string[])["WREN", "ALDOUS"])
                        preferences.SetInMap("collection_heroes", hero + "_LVL", "25");
                // The tip is stored with "PS_" and "0", each other lesson with "SC_" and "1", so
                // no other lesson gets in the way.
                foreach (JsonNode? lesson in lessons["scenarios"]!.AsArray())
                    preferences.SetInMap(
                        "collection_" + TutorialStorage.STORAGE_ID,
                        (lesson == tip ? "PS_" : "SC_") + lesson!["id"],
                        lesson == tip ? "0" : "1"
                    );
            }
        );
        if (section == "CityBuilder")
        {
            // The tutorial service may come later than the services themselves, and the test
            // requires it right after this.
            game.RunUntil(() =>
                game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false } && game.Services.Get<ITutorial>() is not null
            );
            game.Run(1);
            return;
        }
        game.EnterWarmode();
        if (section == "Warmode")
            return;
        game.StartFirstBattle();
    }
}
