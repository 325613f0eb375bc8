/*
 * Opens the chapters window with the active chapter marked; entering the map from there shows the
 * world and then reloads the game in Warmode. If the window is missing, the player is taken to the
 * map directly.
 */
using Viruzurive.Player.Warmode;

namespace Viruzurive.Metagame.Warmode.Chapters;

public interface IChaptersModel
{
    int activeChapterIndex { get; }
    void LoadActiveChapterMap();
}

public sealed class ChaptersModel(IWarmodeChaptersStorage storage, IGameStarter gameStarter, IWarmodeWorld world)
    : ObjectUnderProfiler,
        IChaptersModel
{
    public int activeChapterIndex => storage.currentChapter;

    public void LoadActiveChapterMap() => world.Show(activeChapterIndex, () => gameStarter.ReloadGame(GameRegime.Warmode));
}

public interface IChaptersController
{
    void Activate();
}

/// <summary>Shows how far the player has come, and leads on from there.</summary>
public sealed class ChaptersController(IChaptersModel model, IChaptersViewLoader viewLoader) : ObjectUnderProfiler, IChaptersController
{
    private readonly KeptView<IChaptersView> window = new(viewLoader.LoadView);

    /// <summary>
    /// The subscription belongs to loading, not to Show: repeated at each opening, it would start
    /// several reloads at once.
    /// </summary>
    public void Activate() =>
        window.Use(Show, loaded => loaded.OnEnterMap += model.LoadActiveChapterMap, missing: model.LoadActiveChapterMap);

    private void Show(IChaptersView shown)
    {
        shown.SetCurrentChapter(model.activeChapterIndex);
        shown.Open();
    }
}
