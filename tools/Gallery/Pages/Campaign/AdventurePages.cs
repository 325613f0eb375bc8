/*
 * Writes a saved adventure into the game's preferences and then shows it at one of its stages.
 * Prepare turns goal, heroId and secondsLeft into that save, Play runs the base page and four more
 * seconds, and Look takes the last steps on screen. Subclasses change the saved values, the steps
 * in Look or both. The Look overrides can build on one another: the choice page opens the window
 * first, and the away page goes on from the choice.
 */
using System.Globalization;
using System.Text.Json;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.City;
using Viruzurive.Game.Platform;
using Viruzurive.Metagame.Adventures.Window;
using Viruzurive.PlayerView.Heroes.List;

namespace Viruzurive.Gallery.Pages.Campaign;

/// <summary>The window of a new adventure, which asks for a hero.</summary>
public class AdventurePage : WarmodePage
{
    public override string name => "adventure";

    protected virtual string goal => """{"g":2,"c":0,"d":24300,"r":33,"t":"adventures/ID_ADVENTURE_1","p":[]}""";
    protected virtual string heroId => "";
    protected virtual int secondsLeft => 40_000;

    protected override void Prepare(GamePlatform platform)
    {
        base.Prepare(platform);
        // A negative secondsLeft marks the adventure as over: SET becomes -1 and TC becomes 1.
        // Otherwise SET is the clock's Unix time plus the rest, so 40,000 puts the end a little
        // over eleven hours ahead, and TC stays 0.
        long end = secondsLeft < 0 ? -1 : clock.GetUtcNow().ToUnixTimeSeconds() + secondsLeft;
        platform.preferences.SetText("collection_buildings", TownPage.SaveFor(cityLevel: 40));
        platform.preferences.SetText(
            "collection_adventures",
            JsonSerializer.Serialize(
                new Dictionary<string, string>
                {
                    ["G"] = goal,
                    ["PHI"] = heroId,
                    ["TC"] = secondsLeft < 0 ? "1" : "0",
                    ["SET"] = end.ToString(CultureInfo.InvariantCulture),
                }
            )
        );
    }

    protected override void Play(Stage stage)
    {
        base.Play(stage);
        stage.Run(4);
        Look(stage);
    }

    protected virtual void Look(Stage stage)
    {
        services.Require<IAdventureDisplay>().Show();
        stage.Run(1.5f);
    }
}

/// <summary>The choice of the hero for an adventure.</summary>
public class AdventureChoicePage : AdventurePage
{
    public override string name => "adventure-choice";
    protected override string goal => """{"g":1,"c":0,"d":12300,"r":14,"t":"adventures/ID_ADVENTURE_11","p":[]}""";

    protected override void Look(Stage stage)
    {
        base.Look(stage);
        stage.Click("adventures/ID_SEND");
        stage.Run(1.5f);
    }
}

/// <summary>An adventure while its hero is away.</summary>
public sealed class AdventureAwayPage : AdventureChoicePage
{
    public override string name => "adventure-away";

    protected override void Look(Stage stage)
    {
        base.Look(stage);
        // The click needs a HeroListPanel in the scene, so it has to follow the base steps that
        // send for a hero.
        stage.world.scenes.Find<HeroListPanel>()!.Click();
        stage.Run(1.5f);
    }
}

/// <summary>A finished adventure, with the hero back.</summary>
public sealed class AdventureDonePage : AdventurePage
{
    public override string name => "adventure-done";
    protected override string goal => """{"g":4,"c":0,"d":42300,"r":98,"t":"adventures/ID_ADVENTURE_2","p":[]}""";
    protected override string heroId => "WREN";
    protected override int secondsLeft => -1;
}

/// <summary>The adventures' button on the map.</summary>
public sealed class AdventureEntryPage : AdventurePage
{
    public override string name => "adventure-entry";

    /// <summary>
    /// Does nothing, so the map stays as Play left it and the window is not opened.
    /// </summary>
    protected override void Look(Stage stage) { }
}
