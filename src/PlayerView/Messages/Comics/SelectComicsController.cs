/*
 * Offers the stories and the heard talks as cards in one window. Activate creates the source of
 * talks on the first call, behind a wait dialog, and keeps it; each opening then rebuilds the
 * cards, so newly unlocked stories turn up. A card of a story starts the telling through
 * StoryTelling.Tell, while a card of a chapter swaps the contents for that chapter's talks and a
 * way back. SelectComicsController decides what is listed, SelectComicsView draws the cards into
 * its scroll list, and SelectComicsViewTemplate builds the window around them.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Core.Talks;
using Viruzurive.Engine.Pictures;
using Viruzurive.PlayerView.Messages.Talks;

namespace Viruzurive.PlayerView.Messages.Comics;

public interface ISelectComicsController
{
    void Activate();
}

/// <summary>Lets the player watch a story again, or replay the talks with which the battles of a chapter began.</summary>
public sealed class SelectComicsController(
    IComicsRepository repository,
    IComicsControllerProvider storyTellers,
    ViewLoader<SelectComicsView> viewLoader,
    IAudioPlayer audioPlayer,
    IWaitDialog waitDialog,
    IScenarioViewControllerCreator talksCreator
) : ObjectUnderProfiler, ISelectComicsController
{
    private readonly KeptView<SelectComicsView> window = new(viewLoader.LoadView);
    /// <summary>
    /// Null until the first Activate has got it; afterwards it is reused for as long as the
    /// controller lives.
    /// </summary>
    private IScenarioViewController? talks;

    public void Activate()
    {
        if (talks is not null)
        {
            Open();
            return;
        }
        waitDialog.Open();
        talksCreator.Create(created =>
        {
            waitDialog.Close();
            talks = created;
            Open();
        });
    }

    private void Open() =>
        window.Use(shown =>
        {
            ShowStories(shown);
            shown.Open();
        });

    /// <summary>Lists the stories and talks in the order of the game: for each chapter its story, then its talks.</summary>
    private void ShowStories(SelectComicsView shown)
    {
        shown.Clear();
        HeardChapter[] chapters = [.. talks?.GetChapters() ?? []];
        for (int i = 0; i < repository.totalStories; i++)
        {
            IComicsStory story = repository.GetByIndex(i);
            // An unlocked story needs at least one page, because the picture of page 0 goes on its
            // card.
            if (repository.IsComicsUnlocked(i))
                shown.AddStory(story.nameId, story.GetPageWithIndex(0)!.spritePath, () => Tell(story));
            else
                shown.AddLocked();
            // Chapter ids are matched with story indexes: story 2 is followed by the chapter whose
            // id is 2, whether or not the story is unlocked. A chapter without a story of that
            // index gets no card.
            if (Array.Find(chapters, chapter => chapter.id == i) is { } heard)
                shown.AddTalk(heard.nameId, heard.mentor, () => ShowTalks(shown, heard.id));
        }
        shown.ScrollToStart();
    }

    private void ShowTalks(SelectComicsView shown, int chapter)
    {
        shown.Clear();
        shown.AddWayBack(() => ShowStories(shown));
        // The cards that lead here come from GetChapters, so talks is set by now. Closed talks
        // keep their place as locked cards.
        foreach (HeardTalk talk in talks!.GetTalks(chapter))
            if (talk.isOpen)
                shown.AddTalk(talk.nameId, talk.speaker, talk.Show);
            else
                shown.AddLocked();
        shown.ScrollToStart();
    }

    private void Tell(IComicsStory story)
    {
        // The dialog covers the loading, and closes through begins just before the story is shown.
        waitDialog.Open();
        storyTellers.Tell(story, audioPlayer, begins: waitDialog.Close, ended: null);
    }
}

/// <summary>The window with a card for each story, which shows the story's first picture.</summary>
public sealed class SelectComicsView : Widget
{
    private const float Width = 216,
        Height = 96;

    public required CustomScrollRect list { get; init; }

    private RectTransform cards => list.content;

    public void Clear() => cards.DestroyChildren();

    /// <summary>
    /// 1 is the top of the list, and 0 its end.
    /// </summary>
    public void ScrollToStart() => list.verticalNormalizedPosition = 1;

    public void AddStory(string nameKey, string spritePath, Action chosen)
    {
        Button card = cards.AddCard(chosen, "Story");
        Image picture = card.transform.AddPlace("Picture", Width, Height).sceneObject.Add<Image>();
        picture.Taking(Width, Height);
        // The sheet may arrive after Clear has destroyed the card, hence the check before the
        // picture is set.
        world.resources.Prepare<Sprite>(ComicsComponentsLocator.SheetOf(spritePath), () =>
        {
            if (!picture.sceneObject.isDestroyed)
                picture.Lend(spritePath);
        });
        card.transform.AddText(TextStyles.RowTitle, nameKey, new(.5f));
    }

    public void AddTalk(string nameKey, string speaker, Action chosen)
    {
        Button card = cards.AddCard(chosen, "Talk");
        Transform place = card.transform.AddPlace("Place", Width, Height);
        Image face = place.AddPlace("Face", Height, Height).sceneObject.Add<Image>(),
            frame = place.AddPicture("portrait/ours/big", Height, Height, "Frame");
        face.Lend(Speakers.PortraitOf(speaker));
        // Both are squares of 96 in the middle of a place 216 wide, which leaves 60 free on each
        // side.
        foreach (Image part in (Image[])[frame, face])
            part.rectangle.Pin(new(.5f), Vector2.Zero, new(Height));
        // Later siblings are drawn on top, so this puts the face, which was made first, over its
        // frame.
        face.transform.SetAsLastSibling();
        card.transform.AddText(TextStyles.RowTitle, nameKey, new(.5f));
    }

    public void AddWayBack(Action chosen)
    {
        Button card = cards.AddCard(chosen, "Back");
        Image arrow = card.transform.AddPlace("Place", Width, Height).AddIcon("back", "/large");
        arrow.rectangle.Pin(new(.5f), Vector2.Zero, arrow.rectangle.sizeDelta);
        card.transform.AddText(TextStyles.RowTitle, "settings/SCENARIO_BACK", new(.5f));
    }

    public void AddLocked()
    {
        Button card = cards.AddCard(name: "Locked");
        // The card has no action, and this also keeps it from reacting to touch.
        card.interactable = false;
        Image closed = card.transform.AddPlace("Place", Width, Height).AddIcon("lock", "/large");
        closed.rectangle.Pin(new(.5f), Vector2.Zero, closed.rectangle.sizeDelta);
        card.transform.AddText(TextStyles.Quiet, "comics/locked_comics_button_text", new(.5f));
    }
}

internal sealed class SelectComicsViewTemplate : ViewTemplate<SelectComicsView>
{
    public const string Path = "Metagame/UI/Widgets/SelectComicsWidget";

    public override string path => Path;

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("SelectComicsWidget", parent, 920, mostHeight: 480);
        window.AddTitle("settings/ID_COMICS_BUTTON");
        CustomScrollRect list = window.content.AddCardList(new(256, 160)).Fitting();
        SelectComicsView view = window.top.Add(
            new SelectComicsView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                list = list,
            }
        );
        window.AddClose(view.Close);
        return window.top;
    }
}
