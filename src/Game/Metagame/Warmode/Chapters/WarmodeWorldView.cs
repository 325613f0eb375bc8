using System.Globalization;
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
    void ShowFor(int activeChapterIndex);
}

public interface IWarmodeWorldViewLoader
{
    void LoadView(Action<IWarmodeWorldView?> loadedCallback);
}

public sealed class WarmodeWorldViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IWarmodeWorldView>(location, servicesProvider, GameData.Warmode), IWarmodeWorldViewLoader;

/// <summary>Whoever will lead through the land that lies ahead tells about it; then the player sets out for it.</summary>
public sealed class WarmodeWorldView : Widget, IWarmodeWorldView
{
    public event Action? OnViewClosed;

    public required WarmodeWorldViewChapterButton[] chapterButtons { get; init; }
    public required WarmodeWorldViewMentor[] chapterMentors { get; init; }
    public int selectedChapterIndex { get; private set; }

    public void ShowFor(int activeChapterIndex)
    {
        selectedChapterIndex = activeChapterIndex;
        for (int i = 0; i < chapterButtons.Length; i++) chapterButtons[i].ShowFor(activeChapterIndex - i);
        WarmodeWorldViewMentor mentor = chapterMentors[activeChapterIndex];
        mentor.OnClosed += MentorClosed;
        Open();
        mentor.Show(activeChapterIndex, audioPlayer);
    }

    private void MentorClosed()
    {
        chapterMentors[selectedChapterIndex].OnClosed -= MentorClosed;
        WarmodeWorldViewChapterButton button = chapterButtons[selectedChapterIndex];
        button.OnChapterSelected += ChapterSelected;
        button.Invite(audioPlayer);
    }

    private void ChapterSelected()
    {
        chapterButtons[selectedChapterIndex].OnChapterSelected -= ChapterSelected;
        Close();
        OnViewClosed?.Invoke();
    }
}

public sealed class WarmodeWorldViewMentor : Component, IPointerClickHandler
{
    private const float FadeSeconds = 1;

    private IAudioPlayer? audioPlayer;
    private bool inputLocked = true;
    private string opening = "";

    public event Action? OnClosed;

    public required LocalizedText description { get; init; }
    public required CanvasGroup group { get; init; }

    public void Show(int chapterIndex, IAudioPlayer? audioPlayer)
    {
        this.audioPlayer = audioPlayer;
        (sceneObject.active, group.alpha) = (true, 0);
        description.key = string.Create(CultureInfo.InvariantCulture, $"chapters/ID_CHAPTER_{chapterIndex + 1}_DESC");
        opening = string.Create(CultureInfo.InvariantCulture, $"chapters/ID_CHAPTER_{chapterIndex + 1}_OPENING");
        audioPlayer?.PlaySound("open_tutorial_tips");
        Fade(1, () => inputLocked = false);
    }

    public void PointerClicked(PointerEventData data)
    {
        if (inputLocked) return;
        audioPlayer?.PlaySound("open_tutorial_tips");
        if (description.key != opening)
        {
            description.key = opening;
            return;
        }
        inputLocked = true;
        Fade(0, () =>
        {
            sceneObject.active = false;
            OnClosed?.Invoke();
        });
    }

    private void Fade(float to, Action done) => world.tweens.To(() => group.alpha, value => group.alpha = value, to, FadeSeconds).Then(done);
}

public sealed class WarmodeWorldViewChapterButton : Component
{
    private IAudioPlayer? audioPlayer;
    private bool alreadyClicked = true;

    public event Action? OnChapterSelected;

    public required Button button { get; init; }
    public required SceneObject touchPointer { get; init; }
    public required Image selectedIcon { get; init; }
    public required SceneObject completedMark { get; init; }

    /// <param name="chaptersBehind">Above 0 for a land that the player has left, below for one that nobody knows yet.</param>
    public void ShowFor(int chaptersBehind)
    {
        completedMark.active = chaptersBehind > 0;
        button.image!.effectAmount = chaptersBehind < 0 ? 1 : 0;
        touchPointer.active = selectedIcon.sceneObject.active = false;
    }

    /// <summary>Now it may be clicked, once.</summary>
    public void Invite(IAudioPlayer? audioPlayer)
    {
        (this.audioPlayer, alreadyClicked, touchPointer.active) = (audioPlayer, false, true);
        Transform hand = touchPointer.transform;
        world.tweens.To(() => hand.localScale, value => hand.localScale = value, new Vector3(1.25f), .6f).Loops(Tween.Endless, LoopKind.BackAndForth).For(this);
    }

    public void Clicked()
    {
        if (alreadyClicked) return;
        alreadyClicked = true;
        world.tweens.Kill(this);
        touchPointer.active = false;
        selectedIcon.sceneObject.active = true;
        audioPlayer?.PlaySound("enemy_appear_notification");
        Transform icon = selectedIcon.transform;
        (icon.localScale, selectedIcon.alpha) = (new(2.4f), .001f);
        world.tweens.Sequence().AppendDelay(.3f)
            .Append(world.tweens.To(() => icon.localScale, value => icon.localScale = value, Vector3.One, .3f))
            .Join(world.tweens.To(() => selectedIcon.alpha, value => selectedIcon.alpha = value, 1, .3f))
            .AppendCall(() => StartRoutine(SetOut())).For(this);
    }

    private IEnumerator SetOut()
    {
        if (audioPlayer is not null) yield return audioPlayer.PlaySoundAndWaitUntilFinished("start_battle");
        OnChapterSelected?.Invoke();
    }
}

internal sealed class WarmodeWorldTemplate : ViewTemplate<WarmodeWorldView>
{
    private const float Wide = 940, High = 560, Medal = 88, Place = 150, Portrait = 104;

    /// <summary>Who leads through each land; the last one is too large for one king.</summary>
    private static readonly string[][] mentors = [["osbert"], ["nadim"], ["omma"], ["so-and-so"], ["odo", "bertram"]];

    // The road winds from land to land.
    private static readonly Vector2[] places = [new(-340, 60), new(-180, 150), new(0, 70), new(180, 150), new(340, 60)];

    public override string path => "Metagame/UI/Widgets/WorldWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("WorldWidget", parent, Wide, High);
        window.AddTitle("ui/ID_CHAPTERS");
        RectTransform land = window.content.AddPlace("Lands");
        land.sceneObject.Add(new LayoutItem { share = 1 });
        for (int i = 1; i < places.Length; i++) AddRoad(land, places[i - 1], places[i]);
        WarmodeWorldViewChapterButton[] buttons = [.. places.Select((place, i) => AddChapter(land, place, i))];
        WarmodeWorldViewMentor[] speakers = [.. mentors.Select(figures => AddMentor(land, figures))];
        window.top.Add(new WarmodeWorldView
        {
            bornVisible = false, fadeBackground = true, ignoreBackButton = true, animatedPart = window.animatedPart, chapterButtons = buttons, chapterMentors = speakers,
        });
        return window.top;
    }

    private static void AddRoad(Transform land, Vector2 from, Vector2 to)
    {
        const float Step = 18;
        Vector2 way = to - from, direction = Vector2.Normalize(way);
        for (float at = Medal * .62f; at < way.Length() - Medal * .55f; at += Step)
            land.AddPicture("portrait/stud", 9, 9, "Road").rectangle.Pin(new(.5f), from + direction * at, new(9));
    }

    private static WarmodeWorldViewChapterButton AddChapter(Transform land, Vector2 place, int index)
    {
        Image medal = land.AddPicture("button/round/big", Medal, Medal, $"Chapter{index + 1}");
        medal.rectangle.Pin(new(.5f), place, new(Medal));
        medal.blocksPointer = true;
        Label number = medal.transform.AddText(TextStyles.SceneTitle, align: new(.5f), name: "Number");
        number.text = (index + 1).ToString(CultureInfo.InvariantCulture);
        number.rectangle.Stretch(0, 6, 0, 0);
        Label name = medal.transform.AddText(TextStyles.RowTitle, string.Create(CultureInfo.InvariantCulture, $"chapters/ID_CHAPTER_{index + 1}_NAME"), new(.5f), name: "Name");
        name.rectangle.Pin(new(.5f, 0), new(0, -22), new(Place, 22));
        Image tick = medal.transform.AddIcon("tick", "/large", "Completed"), flag = medal.transform.AddIcon("flag", "/large", "Selected"), hand = medal.transform.AddIcon("hand", "/large", "Pointer");
        tick.rectangle.Pin(new(1, 0), new(4, 2), new(40));
        flag.rectangle.Pin(new(.5f, 1), new(0, 22), new(56));
        hand.rectangle.Pin(new(1, 0), new(12, -8), new(48));
        Button button = medal.sceneObject.Add(new Button { image = medal });
        WarmodeWorldViewChapterButton chapter = medal.sceneObject.Add(new WarmodeWorldViewChapterButton { button = button, touchPointer = hand.sceneObject, selectedIcon = flag, completedMark = tick.sceneObject });
        button.clicked = chapter.Clicked;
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
            RectTransform face = speech.transform.AddPlace("Speaker").Pin(new(0, .5f), new(-20 - 78 * (figures.Length - 1 - i), 8), new(Portrait));
            face.AddPicture("portrait/ours/big").rectangle.Pin(new(.5f), Vector2.Zero, new(Portrait));
            Image bust = face.AddPlace("Face", Portrait, Portrait).sceneObject.Add<Image>();
            bust.rectangle.Pin(new(.5f), Vector2.Zero, new(Portrait));
            bust.Lend(Speakers.PortraitOf(figures[i]));
        }
        WarmodeWorldViewMentor mentor = speech.sceneObject.Add(new WarmodeWorldViewMentor { description = words.Get<LocalizedText>(), group = speech.sceneObject.Add(new CanvasGroup { fadesAsOne = true }) });
        speech.sceneObject.active = false;
        return mentor;
    }
}
