/*
 * Shows the list of chapters as a window that leads on to the map. The loader fills a new window
 * with one panel per chapter; after that, SetCurrentChapter gives each panel its state and scrolls
 * to the current one, and is needed before each opening because it also allows the next click. The
 * template builds the window and connects its button to EnterMap, where clicks on the window
 * arrive too.
 */
using System.Globalization;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pointers;
using Viruzurive.Engine.Tweens;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Metagame.Warmode.Chapters;

public interface IChaptersView
{
    event Action OnEnterMap;
    void Open();
    void SetCurrentChapter(int chapterIndex);
}

public interface IChaptersViewLoader
{
    void LoadView(Action<IChaptersView?> loadedCallback);
}

public sealed class ChaptersViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IChaptersView>(location, servicesProvider, GameData.Warmode),
        IChaptersViewLoader
{
    protected override void Prepare(IChaptersView view)
    {
        if (view is not ChaptersView window)
            return;
        IChaptersProvider chapters = servicesProvider.Require<IChaptersProvider>();
        // Panels are added in the order of the chapters, because SetCurrentChapter takes a panel's
        // position for its chapter's index.
        for (int i = 0; i < chapters.chaptersTotal; i++)
            window.AddChapter(chapters.GetChapterNameId(i));
    }
}

/// <summary>All chapters below each other: those behind the player, and the one that lies before him. A click anywhere leads on.</summary>
public sealed class ChaptersView : Widget, IChaptersView, IPointerClickHandler
{
    private readonly List<ChapterPanel> chapters = [];
    /// <summary>
    /// Lets only the first click through, so that a double click doesn't raise OnEnterMap twice.
    /// SetCurrentChapter resets it.
    /// </summary>
    private bool hasChosen;

    public event Action? OnEnterMap;

    public required Func<Transform, ChapterPanel> chapterPanel { get; init; }
    public required CustomScrollRect chaptersContainer { get; init; }

    public void AddChapter(string nameId)
    {
        ChapterPanel panel = chapterPanel(chaptersContainer.content);
        panel.chapterName.key = nameId;
        chapters.Add(panel);
    }

    public void SetCurrentChapter(int chapterIndex)
    {
        hasChosen = false;
        // With index 2 of 5 chapters, 0 and 1 are completed, 2 is current, and 3 and 4 are still
        // ahead. Only chapter 1, the one just finished, has its mark animated.
        for (int i = 0; i < chapters.Count; i++)
        {
            if (i < chapterIndex)
                chapters[i].ShowCompleted(animate: i == chapterIndex - 1);
            else if (i == chapterIndex)
                chapters[i].ShowCurrent();
            else
                chapters[i].ShowUncompleted();
        }
        StartRoutine(ScrollTo(chapterIndex));
    }

    public void PointerClicked(PointerEventData data) => EnterMap();

    public void EnterMap()
    {
        if (hasChosen)
            return;
        hasChosen = true;
        OnEnterMap?.Invoke();
    }

    private IEnumerator ScrollTo(int index)
    {
        // The rows' positions are measured below, so the frame's layout has to be done first. The
        // first chapter is at the top anyway, and an index past the end has no row.
        yield return Wait.EndOfFrame;
        if (index == 0 || index >= chapters.Count)
            yield break;
        RectTransform window = chaptersContainer.viewport,
            row = chapters[index].sceneObject.rectangle;
        // The distance by which the row's lower edge lies below the visible part. With 60 hidden,
        // content 700 high and a window of 400, the range is 300 and the position drops by 0.2. If
        // everything fits, the range isn't positive and nothing is divided.
        float hidden = window.rect.Bottom - window.ToLocal(row.ToWorld(new(0, row.rect.Bottom))).Y,
            range = chaptersContainer.content.rect.Height - window.rect.Height;
        if (hidden > 0 && range > 0)
            chaptersContainer.verticalNormalizedPosition -= hidden / range;
    }
}

public sealed class ChapterPanel : Component
{
    public required LocalizedText chapterName { get; init; }
    public required Label chapterLabel { get; init; }
    public required Image completedMark { get; init; }

    /// <summary>The chapter's crest, which is grey until the player has reached the chapter.</summary>
    public required Image crest { get; init; }

    /// <summary>The opacity of a chapter's name until it is completed.</summary>
    public float uncompletedAlpha { get; init; } = .75f;

    public void ShowCompleted(bool animate)
    {
        Show(alpha: 1, isCompleted: true);
        if (!animate)
            return;
        Transform mark = completedMark.transform;
        mark.localScale = Vector3.Zero;
        // The mark grows beyond its size within a second and settles in another quarter, 1.25
        // seconds in all; ShowCurrent waits just as long.
        world.tweens.Sequence().Append(Grow(1.2f, 1)).Append(Grow(1, .25f)).For(this);

        Tween Grow(float to, float seconds) =>
            world.tweens.To(() => mark.localScale, value => mark.localScale = value, new Vector3(to), seconds);
    }

    /// <summary>
    /// The name brightens only after the previous chapter's mark has finished growing, so the eye
    /// is led from one to the other.
    /// </summary>
    public void ShowCurrent()
    {
        Show(uncompletedAlpha, isCompleted: false);
        world
            .tweens.Sequence()
            .AppendDelay(1.25f)
            .Append(world.tweens.To(() => chapterLabel.alpha, value => chapterLabel.alpha = value, 1, 1))
            .For(this);
    }

    public void ShowUncompleted()
    {
        Show(uncompletedAlpha, isCompleted: false);
        // Must follow Show, which sets the effect back to 0 and would give the crest its colours
        // again.
        crest.effectAmount = 1;
    }

    private void Show(float alpha, bool isCompleted)
    {
        // Tweens of an earlier opening are stopped first; still running, they would overwrite the
        // opacity and scale set here.
        world.tweens.Kill(this);
        (chapterLabel.alpha, crest.effectAmount) = (alpha, 0);
        (completedMark.sceneObject.active, completedMark.transform.localScale) = (isCompleted, Vector3.One);
    }
}

internal sealed class ChaptersTemplate : ViewTemplate<ChaptersView>
{
    private const float RowHeight = 60;

    public override string path => "Metagame/UI/Widgets/ChaptersWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("ChaptersWidget", parent, width: 560, height: 520);
        window.AddTitle("ui/ID_CHAPTERS");
        CustomScrollRect list = window.content.AddList().Taking(share: 1);
        Button go = window.AddButtons().transform.AddButton(ButtonKind.Main, "ui/ID_NEXT_CHAPTER");
        window.top.Add<TouchArea>();
        ChaptersView view = window.top.Add(
            new ChaptersView
            {
                bornVisible = false,
                fadeBackground = true,
                ignoreBackButton = true, // closed, it would leave the player on the old map
                animatedPart = window.animatedPart,
                chapterPanel = AddPanel,
                chaptersContainer = list,
            }
        );
        go.clicked = view.EnterMap;
        return window.top;
    }

    private static ChapterPanel AddPanel(Transform list)
    {
        Row row = list.AddListRow(RowHeight, "Chapter");
        row.margins = new(12, 8, 20, 8);
        Image crest = row.transform.AddPlace("Crest", 72, 46).sceneObject.Add<Image>();
        // The new row is already counted, so the first chapter takes picture 1, not 0.
        crest.Lend(string.Create(CultureInfo.InvariantCulture, $"Metagame/Warmode/World/crest/{list.children.Count}"));
        Label name = row.transform.AddText(TextStyles.Heading).Taking(share: 1);
        Image tick = row.transform.AddIcon("tick");
        return row.sceneObject.Add(
            new ChapterPanel
            {
                chapterName = name.Get<LocalizedText>(),
                chapterLabel = name,
                completedMark = tick,
                crest = crest,
            }
        );
    }
}
