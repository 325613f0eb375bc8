/*
 * Shows the world between two chapters: a mentor speaks about the land ahead, then the player
 * clicks that land to set out. WarmodeWorldView keeps the order: ShowFor prepares the buttons and
 * shows the mentor, the mentor's OnClosed invites the button of the active chapter, and that
 * button's OnChapterSelected closes the window and raises OnViewClosed. A button clicked before
 * its invitation raises OnTouchedTooSoon, which moves the speech on or, for the land ahead, cuts
 * it short. Buttons and mentors are found by the same chapter index, counted from 0.
 * WarmodeWorldTemplate builds the scene and both arrays.
 */
using System.Globalization;
using Viruzurive.Art.Chapters;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Pointers;
using Viruzurive.Engine.Text;
using Viruzurive.Engine.Tweens;
using Viruzurive.Game.BattleScene.Speech;

namespace Viruzurive.Game.Metagame.Warmode.Chapters;

public interface IWarmodeWorldView
{
    /// <summary>The player has set out.</summary>
    event Action OnViewClosed;
    /// <summary>
    /// The index counts from 0 and must lie within both the buttons and the mentors, as it is used
    /// on each array unchecked.
    /// </summary>
    void ShowFor(int activeChapterIndex);
}

public interface IWarmodeWorldViewLoader
{
    void LoadView(Action<IWarmodeWorldView?> loadedCallback);
}

public sealed class WarmodeWorldViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IWarmodeWorldView>(location, servicesProvider, GameData.Warmode), IWarmodeWorldViewLoader;

/// <summary>Whoever will lead through the land that lies ahead tells about it, a click anywhere leads on; then the player sets out for it.</summary>
public sealed class WarmodeWorldView : Widget, IWarmodeWorldView, IPointerClickHandler
{
    public event Action? OnViewClosed;

    public required WarmodeWorldViewChapterButton[] chapterButtons { get; init; }
    public required WarmodeWorldViewMentor[] chapterMentors { get; init; }
    public int selectedChapterIndex { get; private set; }

    /// <summary>
    /// Remembers that the land ahead was clicked during the speech, so that MentorClosed can make
    /// that click good.
    /// </summary>
    private bool isInAHurry;

    public void ShowFor(int activeChapterIndex)
    {
        (selectedChapterIndex, isInAHurry) = (activeChapterIndex, false);
        // For active chapter 2 the first four buttons get 2, 1, 0 and -1: two lands left behind,
        // one whose mist lifts, and one still hidden.
        for (int i = 0; i < chapterButtons.Length; i++) chapterButtons[i].ShowFor(activeChapterIndex - i);
        WarmodeWorldViewMentor mentor = chapterMentors[activeChapterIndex];
        mentor.OnClosed += MentorClosed;
        // MentorClosed takes these handlers off with the same choice, so selectedChapterIndex must
        // not change in between, or the wrong ones would be removed and the old ones stay.
        foreach (WarmodeWorldViewChapterButton button in chapterButtons) button.OnTouchedTooSoon += IsAhead(button) ? Hurry : mentor.Leave;
        Open();
        mentor.Show(activeChapterIndex, audioPlayer);
    }

    /// <summary>
    /// Has no effect once the mentor has gone, because his input is locked again by then.
    /// </summary>
    public void PointerClicked(PointerEventData data) => chapterMentors[selectedChapterIndex].Leave();

    private bool IsAhead(WarmodeWorldViewChapterButton button) => button == chapterButtons[selectedChapterIndex];

    // Whoever has read enough needn't click the speech away first.
    private void Hurry()
    {
        isInAHurry = true;
        // Two flags work together: the mentor's own makes him skip his second text, and the one
        // here presses the button once he is gone.
        chapterMentors[selectedChapterIndex].Hurry();
    }

    private void MentorClosed()
    {
        WarmodeWorldViewMentor mentor = chapterMentors[selectedChapterIndex];
        // Taken off before anything else, so that the next ShowFor doesn't hook the same handlers
        // up twice.
        mentor.OnClosed -= MentorClosed;
        foreach (WarmodeWorldViewChapterButton touched in chapterButtons) touched.OnTouchedTooSoon -= IsAhead(touched) ? Hurry : mentor.Leave;
        WarmodeWorldViewChapterButton button = chapterButtons[selectedChapterIndex];
        button.OnChapterSelected += ChapterSelected;
        button.Invite(audioPlayer);
        // Must follow Invite, since a button that isn't invited answers a click with
        // OnTouchedTooSoon alone.
        if (isInAHurry) button.Clicked();
    }

    private void ChapterSelected()
    {
        // ShowFor can run again on the same view, and a handler left here would then raise
        // OnViewClosed twice.
        chapterButtons[selectedChapterIndex].OnChapterSelected -= ChapterSelected;
        Close();
        OnViewClosed?.Invoke();
    }
}

/// <summary>
/// Speaks two texts in turn and then fades away. Show sets the first text and fades in, the first
/// Leave swaps in the second, and the next Leave fades out and raises OnClosed. Hurry skips the
/// second text.
/// </summary>
public sealed class WarmodeWorldViewMentor : Component, IPointerClickHandler
{
    private const float FadeSeconds = 1;

    private IAudioPlayer? audioPlayer;
    /// <summary>
    /// The lock holds until the fade in is done and again from the start of the fade out, so clicks
    /// during a fade are ignored and neither fade can be started twice.
    /// </summary>
    private bool inputLocked = true, isHurried;
    private string opening = "";

    public event Action? OnClosed;

    public required LocalizedText description { get; init; }
    public required CanvasGroup group { get; init; }

    public void Show(int chapterIndex, IAudioPlayer? audioPlayer)
    {
        this.audioPlayer = audioPlayer;
        (sceneObject.active, group.alpha, isHurried) = (true, 0, false);
        // Index 0 gives "chapters/ID_CHAPTER_1_DESC", followed by "chapters/ID_CHAPTER_1_OPENING"
        // as the second text.
        description.key = string.Create(CultureInfo.InvariantCulture, $"chapters/ID_CHAPTER_{chapterIndex + 1}_DESC");
        opening = string.Create(CultureInfo.InvariantCulture, $"chapters/ID_CHAPTER_{chapterIndex + 1}_OPENING");
        audioPlayer?.PlaySound("open_tutorial_tips");
        Fade(1, () =>
        {
            inputLocked = false;
            // A Hurry during the fade in met the lock and left nothing but its flag; here it takes
            // effect.
            if (isHurried) Leave();
        });
    }

    public void PointerClicked(PointerEventData data) => Leave();

    /// <summary>Leaves as soon as he has appeared.</summary>
    public void Hurry()
    {
        // Set before Leave, which reads it to decide whether the second text is skipped.
        isHurried = true;
        Leave();
    }

    /// <summary>Says what he has left to say, and goes when that is nothing.</summary>
    public void Leave()
    {
        if (inputLocked) return;
        audioPlayer?.PlaySound("open_tutorial_tips");
        // The key on display serves as the state: while it isn't yet the opening, a click shows
        // the opening instead of closing.
        if (!isHurried && description.key != opening)
        {
            description.key = opening;
            return;
        }
        inputLocked = true;
        Fade(0, () =>
        {
            // Switched off before OnClosed is raised, so that listeners find the speech already
            // gone.
            sceneObject.active = false;
            OnClosed?.Invoke();
        });
    }

    private void Fade(float to, Action done) => world.tweens.To(() => group.alpha, value => group.alpha = value, to, FadeSeconds).Then(done);
}

/// <summary>
/// One land on the map. ShowFor resets it, Invite makes it selectable, and the first Clicked after
/// that plays the flag and the sound before OnChapterSelected is raised. Its tweens are bound to
/// the component, so that one Kill stops them all.
/// </summary>
public sealed class WarmodeWorldViewChapterButton : Component
{
    private const float MistSeconds = 1.6f;

    private IAudioPlayer? audioPlayer;
    /// <summary>
    /// The first flag opens the button for a choice; the second lets a single click through, so
    /// that setting out can't begin twice.
    /// </summary>
    private bool isInvited, alreadyClicked;

    public event Action? OnChapterSelected;

    /// <summary>Somebody still speaks about the land.</summary>
    public event Action? OnTouchedTooSoon;

    public required SceneObject touchPointer { get; init; }
    public required Image selectedIcon { get; init; }
    public required SceneObject completedMark { get; init; }

    /// <summary>Lies over a land that nobody knows yet.</summary>
    public required Image mist { get; init; }

    /// <param name="chaptersBehind">Above 0 for a land that the player has left, below for one that lies ahead.</param>
    public void ShowFor(int chaptersBehind)
    {
        (isInvited, alreadyClicked) = (false, false);
        completedMark.active = chaptersBehind > 0;
        // A land left behind has no mist, the active one starts under full mist that lifts over
        // 1.6 seconds, and one further ahead stays covered.
        mist.sceneObject.active = chaptersBehind <= 0;
        touchPointer.active = selectedIcon.sceneObject.active = false;
        mist.alpha = 1;
        if (chaptersBehind == 0) world.tweens.To(() => mist.alpha, value => mist.alpha = value, 0, MistSeconds).For(this);
    }

    /// <summary>Now it may be chosen, once.</summary>
    public void Invite(IAudioPlayer? audioPlayer)
    {
        (this.audioPlayer, isInvited, touchPointer.active) = (audioPlayer, true, true);
        Transform hand = touchPointer.transform;
        hand.localScale = Vector3.One;
        // Swells the hand to 1.25 and back without end; Clicked has to kill it.
        world.tweens.To(() => hand.localScale, value => hand.localScale = value, new Vector3(1.25f), .6f).Loops(Tween.Endless, LoopKind.BackAndForth).For(this);
    }

    public void Clicked()
    {
        // Before the invitation a click does no more than tell the view, which passes it on to the
        // mentor.
        if (!isInvited) OnTouchedTooSoon?.Invoke();
        if (!isInvited || alreadyClicked) return;
        alreadyClicked = true;
        // Stops the hand and a mist that may still be lifting; otherwise that tween would go on
        // writing alpha after it is set to 0 below.
        world.tweens.Kill(this);
        mist.alpha = 0;
        touchPointer.active = false;
        selectedIcon.sceneObject.active = true;
        audioPlayer?.PlaySound("enemy_appear_notification");
        Transform icon = selectedIcon.transform;
        (icon.localScale, selectedIcon.alpha) = (new(2.4f), .001f);
        // After .3 seconds the flag shrinks from 2.4 to its own size while it fades in for another
        // .3, so SetOut starts about .6 seconds after the click.
        world.tweens.Sequence().AppendDelay(.3f)
            .Append(world.tweens.To(() => icon.localScale, value => icon.localScale = value, Vector3.One, .3f))
            .Join(world.tweens.To(() => selectedIcon.alpha, value => selectedIcon.alpha = value, 1, .3f))
            .AppendCall(() => StartRoutine(SetOut())).For(this);
    }

    private IEnumerator SetOut()
    {
        // The chapter is chosen when the sound has ended, or at once when there is no audio
        // player.
        if (audioPlayer is not null) yield return audioPlayer.PlaySoundAndWaitUntilFinished("start_battle");
        OnChapterSelected?.Invoke();
    }
}

internal sealed class WarmodeWorldTemplate : ViewTemplate<WarmodeWorldView>
{
    private const float Wide = 940, High = 600, Portrait = 104;

    private const string Sheet = "Metagame/Warmode/World";

    private static readonly Vector2 reach = new(176, 130);

    /// <summary>Who leads through each land; the last one is too large for one king.</summary>
    private static readonly string[][] mentors = [["osbert"], ["nadim"], ["omma"], ["so-and-so"], ["odo", "bertram"]];

    public override string path => "Metagame/UI/Widgets/WorldWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("WorldWidget", parent, Wide, High);
        window.AddTitle("ui/ID_CHAPTERS");
        Image land = window.content.AddPlace("Lands").sceneObject.Add<Image>().Free();
        land.Lend(Sheet + "/world");
        land.rectangle.Pin(new(.5f), new(0, -11), new(WorldPictures.Width, WorldPictures.Height));
        // One mist for each place, and each goes to the button of the same index, so
        // WorldPictures.Places decides how many chapters there are on the map.
        Image[] mists = [.. WorldPictures.Places.Select((_, i) => AddMist(land.transform, i))];
        WarmodeWorldViewChapterButton[] buttons = [.. mists.Select((mist, i) => AddChapter(land.transform, mist, i))];
        // The order in mentors is the order of the chapters, because ShowFor picks the speaker by
        // chapter index; a new land needs an entry here too.
        WarmodeWorldViewMentor[] speakers = [.. mentors.Select(figures => AddMentor(land.transform, figures))];
        window.top.Add<TouchArea>();
        // The back button is ignored and no close button is added; ChapterSelected is what closes
        // this window.
        window.top.Add(new WarmodeWorldView
        {
            bornVisible = false, fadeBackground = true, ignoreBackButton = true, animatedPart = window.animatedPart, chapterButtons = buttons, chapterMentors = speakers,
        });
        return window.top;
    }

    private static Image AddMist(Transform land, int index)
    {
        (Vector2 corner, Vector2 size) = WorldPictures.MistBox(index);
        Image mist = land.AddPlace($"Mist{index + 1}").sceneObject.Add<Image>();
        mist.Lend($"{Sheet}/mist/{index + 1}");
        // The box is measured downwards from the upper left corner while the interface counts
        // upwards, so y changes its sign: (40, 60) is pinned at (40, -60).
        mist.rectangle.Pin(new(0, 1), corner * new Vector2(1, -1), size);
        return mist;
    }

    // All of a land can be clicked, and its name stands at its foot.
    private static WarmodeWorldViewChapterButton AddChapter(Transform land, Image mist, int index)
    {
        Vector2 place = WorldPictures.Places[index];
        // Centres the area on the place: with a reach of 176 by 130, a place at (300, 200) puts
        // the upper left corner at (300 - 88, 65 - 200) = (212, -135).
        RectTransform area = land.AddPlace(string.Create(CultureInfo.InvariantCulture, $"Chapter{index + 1}")).Pin(new(0, 1), new(place.X - reach.X / 2, reach.Y / 2 - place.Y), reach);
        Image surface = area.sceneObject.Add(new Image { blocksPointer = true });
        Transform slip = area.AddNameSlip(string.Create(CultureInfo.InvariantCulture, $"chapters/ID_CHAPTER_{index + 1}_NAME")).transform.parent!;
        slip.sceneObject.rectangle.Pin(new(.5f, 0), Vector2.Zero, slip.sceneObject.rectangle.sizeDelta);
        Image tick = slip.AddIcon("tick", name: "Completed").Free(), flag = area.AddIcon("flag", "/large", "Selected"), hand = area.AddIcon("hand", "/large", "Pointer");
        tick.rectangle.Pin(new(1, .5f), new(20, 2), tick.rectangle.sizeDelta);
        flag.rectangle.Pin(new(.5f), new(0, 18), new(64));
        hand.rectangle.Pin(new(.5f), new(26, -4), new(56));
        WarmodeWorldViewChapterButton chapter = area.sceneObject.Add(new WarmodeWorldViewChapterButton { touchPointer = hand.sceneObject, selectedIcon = flag, completedMark = tick.sceneObject, mist = mist });
        // The button passes on clicks at any time; Clicked itself decides whether they come too
        // soon.
        area.sceneObject.Add(new Button { image = surface }).clicked = chapter.Clicked;
        return chapter;
    }

    private static WarmodeWorldViewMentor AddMentor(Transform land, string[] figures)
    {
        Image speech = land.AddPicture("window/speech", 640, 116, "Mentor");
        speech.rectangle.Pin(new(.5f, 0), new(30, 8), new(640, 116));
        speech.blocksPointer = true;
        Label words = speech.transform.AddText(TextStyles.Message, align: new(0, .5f), wraps: true, name: "Words");
        words.rectangle.Stretch(Portrait, 12, 62, 12);
        Image onward = speech.transform.AddIcon("forward", name: "Onward");
        onward.rectangle.Pin(new(1, 0), new(-14, 14), onward.rectangle.sizeDelta);
        for (int i = 0; i < figures.Length; i++)
        {
            // The last figure stands at -20 and each one before it 78 further left: two figures
            // get -98 and -20, a single one gets -20.
            RectTransform face = speech.transform.AddPlace("Speaker").Pin(new(0, .5f), new(-20 - 78 * (figures.Length - 1 - i), 8), new(Portrait));
            face.AddPicture("portrait/ours/big").rectangle.Pin(new(.5f), Vector2.Zero, new(Portrait));
            Image bust = face.AddPlace("Face", Portrait, Portrait).sceneObject.Add<Image>();
            bust.rectangle.Pin(new(.5f), Vector2.Zero, new(Portrait));
            bust.Lend(Speakers.PortraitOf(figures[i]));
        }
        // The group fades box, words and portraits together, which lets the mentor animate a
        // single alpha.
        WarmodeWorldViewMentor mentor = speech.sceneObject.Add(new WarmodeWorldViewMentor { description = words.Get<LocalizedText>(), group = speech.sceneObject.Add(new CanvasGroup { fadesAsOne = true }) });
        // Stays off until Show switches it on, so that no two mentors are seen at once.
        speech.sceneObject.active = false;
        return mentor;
    }
}
