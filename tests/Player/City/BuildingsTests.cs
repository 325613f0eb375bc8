/*
 * Follows constructions in a small city through time, also across a closing and reopening of the
 * city. Open builds the city on the stored profile, notes each finished grade in a shared list and
 * activates it. The test moves the clock and compares that list, which goes on over both cities.
 */
using Viruzurive.Player.City;
using Viruzurive.Tests.Metagame;
using Viruzurive.Tests.PlayerView.Profile;

namespace Viruzurive.Tests.Player.City;

/// <summary>
/// Tests a small city. It has a gate, as every city does, and a mill with two grades, which take a minute each. The mill needs the gate's
/// second grade.
/// </summary>
public sealed class BuildingsTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly LoadedProfile profile;
    private readonly SetClock clock = new(1000);
    private readonly List<string> told = [];

    public BuildingsTests() => profile = new(folder.path);

    public void Dispose()
    {
        // The profile works in the folder, so it is closed first.
        profile.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void A_construction_ends_with_its_time_and_has_its_effect_once_whoever_was_away()
    {
        BuildingsStructure city = Open();
        Assert.Equal((1, 0), (city.GetBuildingBy("Gate")!.currentGradeLevel, city.GetBuildingBy("Mill")!.currentGradeLevel));
        Assert.True(city.IsBuildingBlocked("Mill"));
        city.UpgradeBuildingLevel("Gate");
        // The gate was begun at 1000 and takes 60 seconds: it is still being built at 1059 and
        // done at 1060. The tick at 1061 must not report it again.
        clock.Set(1059);
        Assert.True(city.hasActiveUpgradeProcess);
        clock.Set(1060);
        clock.Set(1061);
        Assert.Equal(["Gate 2"], told);
        Assert.False(city.IsBuildingBlocked("Mill"));

        city.UpgradeBuildingLevel("Mill");
        city.Release();
        clock.Pass(365 * 86400);
        // The mill's time ran out while no city listened. The new city reads the construction from
        // the profile and finishes it at the clock's next tick, not while it opens.
        city = Open();
        Assert.Equal(["Gate 2"], told);
        clock.Pass(1);
        Assert.Equal(["Gate 2", "Mill 1"], told);
        Assert.Equal(2, city.GetBuildingBy("Mill")!.maximumGradeLevel); // what follows a grade that isn't there doesn't count
    }

    private BuildingsStructure Open()
    {
        BuildingsStructure city = SmallCity.Build(
            profile.Get<ICityBuildingsStateStorage>(),
            clock,
            new() { name = "Gate", grades = [Grade(), Grade()] },
            new() { name = "Mill", grades = [Grade("Gate"), Grade(), Grade(available: false), Grade()] }
        );
        // The listener comes before Activate, so that a grade finished during activation would be
        // heard too.
        city.OnBuildingUpgradeFinished += building => told.Add($"{building.name} {building.currentGradeLevel}");
        city.Activate();
        return city;
    }

    /// <summary>
    /// The building named in before must have reached its second grade; an empty name blocks
    /// nothing.
    /// </summary>
    private static SerializableCityBuildingGrade Grade(string before = "", bool available = true) =>
        new()
        {
            availableInGame = available,
            constructionTime = 60,
            blockingBuildings = before.Length > 0 ? [new(before, 2)] : [],
        };
}
