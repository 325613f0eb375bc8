/*
 * Plays the enemy's turn on the real game, leaves it after a random stay, comes back and compares
 * the map with what that single turn may have changed. Play drives the rounds: Conquer deals out
 * the provinces, Prepare writes the enemy's pending move into the storage, and Enter and Answer
 * move the game through regimes and dialogs. The game field and the folder are shared by the
 * helpers, and Kill replaces the game while the folder stays, so the next one starts from what was
 * saved. The randomness comes from one seeded Random, so a failing entry can be repeated.
 */
using Viruzurive.Core.Effects;
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.Warmode.Map.Grid;
using Viruzurive.Metagame.Warmode.Map.Provinces;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Messages.Comics;
using Viruzurive.PlayerView.Messages.Talks;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Warmode;

/// <summary>
/// The game is left again and again during the enemy's turn on the map. In the end everything in that turn must have happened exactly once.
/// </summary>
public sealed class EnemyTurnTests : IDisposable
{
    /// <summary>
    /// At .05 seconds a step, MostSteps gives the map 120 seconds to settle, and the first stay
    /// lasts at most 199 steps, just under 10 seconds.
    /// </summary>
    private const float Step = .05f;
    private const int MostSteps = 2400, // the last land has much to say
        LongestStay = 200;

    private readonly FreshFolder folder = new();
    private GameStage game;

    public EnemyTurnTests() => game = Begin();

    /// <summary>
    /// Looked up anew at each use, because Kill puts another game into the field and a service kept
    /// from before would belong to the disposed one.
    /// </summary>
    private IWarmodeStorage Storage => game.Services.Require<IWarmodeStorage>();
    private IProvincesProvider Provinces => game.Services.Require<IProvincesProvider>();
    private IWidget? Top => ((IWidgetsStatusProvider)UIManager.main).topWidget;
    private bool IsBlocked => game.Services.Require<IInputStatusProvider>().inputBlocked;
    private int[] Own => [.. Provinces.GetUserProvinces().Select(province => province.id)];

    /// <summary>
    /// The game goes first, since it works in this folder.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Whoever_leaves_during_an_enemys_turn_neither_saves_his_land_nor_loses_more() => Play(chapter: 0, entries: 16, seed: 1);

    /// <summary>This long test only runs when it is asked for: ./test -explicit only -method "*thousand_turns*"</summary>
    [Theory(Explicit = true)]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void A_thousand_turns_end_as_if_nobody_had_left(int chapter) => Play(chapter, entries: 200, seed: 10 + chapter);

    private void Play(int chapter, int entries, int seed)
    {
        Random chance = new(seed);
        if (chapter > 0)
        {
            // The chapter has to be in the storage before the reload, which brings the city back
            // with the new chapter.
            Storage.currentChapter = chapter;
            game.Runner.ReloadGame(GameRegime.CityBuilder);
            Arrive(GameRegime.CityBuilder);
        }
        for (int entry = 0; entry < entries; entry++)
        {
            Storage.exitChapterRequestShown = true;
            int[] before = Conquer(chance);
            string turn = Prepare(chance, out int victim, out bool marchesOn);
            Enter(GameRegime.Warmode);
            // Next may return 0, so the turn may also be left as soon as the map is there.
            for (int steps = chance.Next(LongestStay); steps > 0; steps--)
                Answer();
            if (chance.Next(8) == 0)
                Kill();
            else
            {
                while (Top is ComicsView)
                    Answer(); // no way leads out of it
                Enter(GameRegime.CityBuilder);
            }
            // A lock taken during the broken-off turn must not outlive it, or the city or the
            // restarted game would ignore the player.
            Assert.False(IsBlocked);

            Enter(GameRegime.Warmode);
            // The map counts as settled after 40 quiet steps in a row, which is 2 seconds. One
            // dialog or one moment of blocked input sets the count back to 0, so a short pause
            // between two events doesn't end the loop.
            for (int quiet = 0, steps = 0; quiet < 40; quiet = Top is WarmodeView && !IsBlocked ? quiet + 1 : 0, steps++)
            {
                Answer();
                Assert.True(steps < MostSteps, $"Entry {entry}, {turn}: {Top?.GetType().Name} is open, input is blocked: {IsBlocked}.");
            }
            // Own is read afresh here, while before is an array from the time before the turn.
            int[] lost = [.. before.Except(Own)];
            int stands = Storage.GetActiveArmy()!.destinationProvinceId;
            // Without a further march the army must stand in the victim, and only that province
            // may change hands. If the player had 0, 3 and 5, victim 3 gives lost = [3], and
            // victim 4 gives an empty list. An army that marches on may end elsewhere, so there
            // only the number of losses and the foreign ground under it are checked.
            Assert.True(
                marchesOn
                    ? lost.Length <= 1 && !Own.Contains(stands)
                    : stands == victim && lost.SequenceEqual(before.Where(id => id == victim)),
                $"Entry {entry}, {turn}: it stands in {stands}, and {string.Join(", ", lost)} is lost."
            );
            // With -1 in both places no attack and no march is left over that could happen a
            // second time.
            Assert.Equal((-1, -1), (Storage.GetProvinceUnderAttack(), Storage.GetActiveArmyDestination()));
            // The views must agree with the storage too: banners fly just over the player's
            // provinces, and no icon in a foreign one is left partly gray, even if it is hidden.
            BezierProvincesGrid grid = game.Services.Require<BezierProvincesGrid>();
            Assert.All(Provinces.availableProvincesIds, id =>
                Assert.Equal(Provinces.GetProvinceBy(id)!.belongToUser, ((ProvinceView)grid.provincesViews[id]).userBanner.active)
            );
            Assert.All(Provinces.availableProvincesIds.Except(Own), id =>
                Assert.All(grid.provincesViews[id].sceneObject.FindAll<GrayscaleEffect>(inactiveToo: true), icon =>
                    Assert.Equal(0, icon.Amount)
                )
            );
            Enter(GameRegime.CityBuilder);
        }
    }

    /// <returns>What the player owns now.</returns>
    private int[] Conquer(Random chance)
    {
        // A share from 1 to 9 gives each province that isn't native to the player a chance of 10
        // to 90 percent of being his, so sparse and crowded maps both occur.
        int share = chance.Next(1, 10);
        foreach (
            IProvince province in Provinces
                .availableProvincesIds.Select(id => Provinces.GetProvinceBy(id)!)
                .Where(province => !province.nativeUserProvince)
        )
            province.belongToUser = chance.Next(10) < share;
        return Own;
    }

    /// <summary>
    /// Prepares the enemy's turn: a new army arrives in a province, or one marches there from a neighbour. Sometimes the army then marches
    /// on.
    /// </summary>
    private string Prepare(Random chance, out int victim, out bool marchesOn)
    {
        IProvinceRelations relations = game.Services.Require<IProvinceRelations>();
        int[] foreign = [.. Provinces.availableProvincesIds.Where(id => !Provinces.GetProvinceBy(id)!.nativeUserProvince)];
        // The copy in a local is needed because a lambda can't capture an out parameter.
        int to = victim = foreign[chance.Next(foreign.Length)];
        Storage.RemoveActiveArmy();
        Storage.SetActiveArmyDestination(-1);
        Storage.SetShouldMoveActiveArmy(marchesOn = chance.Next(3) == 0);
        // If no neighbour qualifies, the pattern fails and the army is spawned in the province
        // instead, so a turn is prepared in either case.
        if (
            !marchesOn
            && chance.Next(2) == 0
            && foreign.Where(id => id != to && relations.AreNeighbours(id, to)).ToArray() is { Length: > 0 } near
        )
        {
            int from = near[chance.Next(near.Length)];
            Storage.SetActiveArmy(from, "TURNIP_LEVY");
            Storage.SetActiveArmyDestination(to);
            return $"from {from} to {to}";
        }
        Storage.SetPendingSpawnedArmy(to, "TURNIP_LEVY");
        Storage.SetPendingSpawnedArmyTime(1);
        return marchesOn ? $"into {to} and on" : $"into {to}";
    }

    /// <summary>
    /// Sets the field before it returns, since Arrive and Storage already work through it.
    /// </summary>
    private GameStage Begin()
    {
        game = new(folder.path, toCity: true);
        Arrive(GameRegime.CityBuilder);
        Storage.warmodeWorldWatched = true;
        return game;
    }

    /// <summary>
    /// Goes without a return to the city, unlike the other way out in Play.
    /// </summary>
    private void Kill()
    {
        game.Dispose();
        Begin();
    }

    private void Enter(GameRegime regime)
    {
        if (regime == GameRegime.Warmode)
            game.Runner.StartWarmodeRegime();
        else
            game.Runner.StartCityBuilderRegime();
        Arrive(regime);
    }

    private void Arrive(GameRegime regime) =>
        game.RunUntil(() => game.Runner is { isLoading: false } runner && runner.currentRegime == regime);

    /// <summary>
    /// Makes one step and then at most one click, so a row of dialogs is worked off over several
    /// calls.
    /// </summary>
    private void Answer()
    {
        game.Stage.machine.Step(Step, draws: false);
        if (game.Stage.FindButtons("ui/ID_OK").Any())
            game.Stage.Click("ui/ID_OK");
        else if (Top is ComicsView or ScenarioViewView)
            game.Stage.Click(new Vector2(640, 360)); // a new land begins with one, and the way out with the other
    }
}
