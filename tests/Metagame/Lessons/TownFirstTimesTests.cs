/*
 * Checks which first-time hints TownFirstTimes.Find reports for the state of a player's town. Each
 * test changes that state through the repositories of a windowless game and asks again, once where
 * the hint must be missing and once where it must be there.
 */
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.Lessons.InTown;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Messages;

namespace Viruzurive.Tests.Metagame.Lessons;

public sealed class TownFirstTimesTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly WindowlessGame game;

    public TownFirstTimesTests()
    {
        game = new(folder.path, 1_700_000_000);
    }

    private IHeroesRepository roster => game.Get<IHeroesRepository>();

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Equipment_is_to_be_put_on_somebody_only_if_it_fits_somebody()
    {
        IInventoryRepository things = game.Get<IInventoryRepository>();
        // A lookup is filled at once, so the later change of levels doesn't move anything between
        // the two groups. The test needs at least one thing that fits none of the unlocked heroes.
        ILookup<bool, string> fits = things.availableInventories.ToLookup(id =>
            roster.unlockedUserHeroes.Any(hero => things.GetInventory(id)!.CanAttachTo(hero))
        );
        things.IncreaseInventoryQuantity(fits[false].First(), 1);
        Assert.DoesNotContain("equipment", TownFirstTimes.Find(game.services));
        foreach (string id in fits[true])
            things.IncreaseInventoryQuantity(id, 1);
        foreach (IHero hero in roster.unlockedUserHeroes)
            hero.currentLevel = 25; // all places are open
        Assert.Contains("equipment", TownFirstTimes.Find(game.services));
    }

    [Fact]
    public void Somebody_is_new_until_one_has_looked_at_him()
    {
        // Raises locked heroes to level 1 and leaves higher levels alone: 0 becomes 1, and 7 stays
        // 7.
        foreach (IHero hero in roster.userHeroes.Where(hero => hero.skinOfHero.Length == 0).Take(5))
            hero.currentLevel = Math.Max(1, hero.currentLevel);
        Assert.Contains("new hero", TownFirstTimes.Find(game.services));
        // Covers all unlocked heroes, not just the five above, since a single one not yet looked
        // at would keep the hint.
        foreach (IHero hero in roster.unlockedUserHeroes)
            game.Get<IHeroesStorage>().SetHeroInfoWatched(hero.id, true);
        Assert.DoesNotContain("new hero", TownFirstTimes.Find(game.services));
    }

    /// <summary>Nothing else can be clicked until the board has opened.</summary>
    [Fact]
    public void After_the_war_nobody_is_sent_to_the_tavern_before_it_stands()
    {
        game.Get<IComicsStorage>().SetComicsUnlocked("ENDING");
        Assert.DoesNotContain("war over", TownFirstTimes.Find(game.services));
        ICityBuildingStructure town = game.Get<ICityBuildingStructure>();
        // Starting the upgrade and interrupting it leaves the tavern standing, without any time
        // having to pass.
        town.UpgradeBuildingLevel("Tavern");
        town.InterruptBuildingUpgrade("Tavern");
        Assert.Contains("war over", TownFirstTimes.Find(game.services));
    }
}
