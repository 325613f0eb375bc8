/*
 * Checks the loading picture and the curtain that shuts over the game. For the picture the tests
 * speak to the ProgressModel and read the ProgressView, which a ProgressController joins. The
 * repository holds two infos, the second with a picture that does not exist. A picture appears
 * only after some frames, so Run has to follow Show before the view is read. The preferences,
 * which remember whose turn is next, lie in a fresh folder for each test.
 */
using Viruzurive.Common.Chance;
using Viruzurive.Core.Device;
using Viruzurive.Core.LoadingScreen;
using Viruzurive.Engine.Stores;
using Viruzurive.Tests.Core.Windows;

namespace Viruzurive.Tests.Core.LoadingScreen;

public sealed class LoadingScreenTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly WindowStage game = new();
    private readonly PreferenceStore preferences;
    private readonly ProgressView view;
    private readonly ProgressModel model;

    public LoadingScreenTests()
    {
        preferences = new(folder.path);
        view = game.Make<ProgressView>("Metagame/UI/Widgets/ProgressWidget");
        ProgressInfoRepository infos = new();
        infos.AddInfo(new ProgressInfo("Metagame/Sprites/UI/common/icon/gold", "first", ["hint"]));
        infos.AddInfo(new ProgressInfo("Metagame/Sprites/UI/common/icon/of nothing", "second", []));
        model = new(
            new AssetsProvider(new ResourcesAssetsLoader(playMode: true)),
            view.world.resources,
            new IntRandom(new RandomGenerator(1)),
            infos,
            preferences
        );
        _ = new ProgressController(model, view);
    }

    /// <summary>
    /// The folder goes last, because the preferences were opened in it.
    /// </summary>
    public void Dispose()
    {
        game.Dispose();
        preferences.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void Pictures_take_turns_and_one_that_is_missing_is_done_without()
    {
        List<string> seen = [];
        for (int i = 0; i < 4; i++)
        {
            model.Show();
            model.progress = .3f; // belongs to what was loaded before
            game.Run(.1f);
            // The .3 was set before the picture appeared, so the view begins at 0.
            Assert.Equal((true, 0f), (view.isShown, view.progress));
            // Progress beyond the end is cut off: 1.4 is shown as 1.
            model.progress = 1.4f;
            Assert.Equal(1, view.progress);
            seen.Add($"{view.heroName.key} {view.heroImage.sprite?.name}");
            model.Hide();
            Assert.False(view.isShown);
        }
        Assert.Equal(seen[0], seen[2]);
        Assert.Equal(seen[1], seen[3]);
        // The test leaves open which info comes first, so it sorts the two before comparing.
        // Without a sprite only the space remains behind "second".
        Assert.Equal(["first icon/gold", "second "], seen.Distinct().Order());

        // The -1 makes a change visible: a Hide without a Show before it must not touch the stored
        // turn.
        preferences.SetInt("NEXT_LOADING_INFO", -1);
        model.Hide(); // of a curtain alone
        Assert.Equal(-1, preferences.GetInt("NEXT_LOADING_INFO", 0));
    }

    [Fact]
    public void Whoever_closes_the_game_while_it_loads_sees_another_picture_next_time()
    {
        model.Show();
        game.Run(.1f);
        model.Hide();
        // This round gets no Hide, as when the game is closed amid loading. The turn must
        // therefore be stored before Hide, or the next Show would bring the same picture.
        model.Show();
        game.Run(.1f);
        string seen = view.heroName.key;
        model.Show(); // no Hide came before the end
        game.Run(.1f);
        Assert.NotEqual(seen, view.heroName.key);
    }

    [Fact]
    public void What_loads_faster_than_the_picture_is_not_left_behind_it()
    {
        int shown = 0;
        model.OnBecameVisible += _ => shown++;
        model.Show();
        // No frame lies between Show and Hide. OnBecameVisible is still raised once, for those who
        // wait for it, but the view must not stay on the screen.
        model.Hide();
        game.Run(.1f);
        Assert.Equal((1, false), (shown, view.isShown));

        model.Show();
        model.Hide();
        // Three calls in a row count as one appearance: shown rises from 1 to 2, and the last call
        // decides that the view stays.
        model.Show();
        game.Run(.1f);
        Assert.Equal((2, true), (shown, view.isShown));
    }

    [Fact]
    public void The_curtain_shuts_from_wherever_it_is_and_tells_all_who_wait()
    {
        ProgressFading curtain = game.Make<ProgressFading>("Metagame/UI/Widgets/ProgressFading");
        CanvasGroup group = curtain.Get<CanvasGroup>();
        int told = 0;
        curtain.Show(() => told++);
        game.Run(.1f);
        // Comes while the curtain is still shutting. Both callbacks must run, each once, when it
        // is shut.
        curtain.Show(() => told++);
        game.Run(.3f);
        // Shut means full alpha and the top part at height 0. Only then is the world hidden.
        Assert.Equal((2, 1f, 0f), (told, group.alpha, curtain.top.anchoredPosition.Y));
        Assert.True(curtain.world.view.hidesWorld);

        curtain.Hide();
        Assert.False(curtain.world.view.hidesWorld); // its first picture is ready before anybody sees it
        game.Run(.4f); // half open
        curtain.Show(() => told++);
        game.Run(.6f);
        Assert.Equal((3, 1f, 0f), (told, group.alpha, curtain.top.anchoredPosition.Y));
        curtain.Hide();
        // A second Hide must neither disturb the opening nor begin it again.
        curtain.Hide();
        game.Run(.7f);
        Assert.Equal((0f, false), (group.alpha, group.blocksPointer));

        // Show also takes no callback at all. The Hide that comes .1 s later must win, or the
        // curtain would finish shutting and leave the world hidden.
        curtain.Show(null);
        game.Run(.1f);
        curtain.Hide(); // before it was shut
        game.Run(.7f);
        Assert.Equal((0f, false), (group.alpha, curtain.world.view.hidesWorld));
    }
}
