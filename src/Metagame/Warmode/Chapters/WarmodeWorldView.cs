/*
 * Runs the visit to the map of lands in a fixed order: a mentor speaks, the next land is offered,
 * the player clicks it, and the window closes. ShowFor sets up the lands and listens to early
 * touches, which only end the speech. When the mentor has faded out, MentorClosed drops those
 * handlers and invites the land, whose click leads through the flag and a sound to ChapterSelected
 * and OnViewClosed. Handlers are added and removed by way of selectedChapterIndex, so it must stay
 * the same from ShowFor until the choice is made.
 */
using Viruzurive.Engine.Pointers;
using Viruzurive.Engine.Tweens;
using Viruzurive.Player.Warmode;

namespace Viruzurive.Metagame.Warmode.Chapters;

public interface IWarmodeWorldView
{
    /// <summary>Raised when the player has chosen the next land.</summary>
    event Action OnViewClosed;
    void ShowFor(int activeChapterIndex);
}

public interface IWarmodeWorldViewLoader
{
    void LoadView(Action<IWarmodeWorldView?> loadedCallback);
}

public sealed class WarmodeWorldViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IWarmodeWorldView>(location, servicesProvider, GameData.Warmode),
        IWarmodeWorldViewLoader;

/// <summary>
/// A speaker introduces the next land, and a click anywhere ends his speech. Then the player chooses that land to go there.
/// </summary>
public sealed class WarmodeWorldView : Widget, IWarmodeWorldView, IPointerClickHandler
{
    public event Action? OnViewClosed;

    public required WarmodeWorldViewChapterButton[] chapterButtons { get; init; }
    public required WarmodeWorldViewMentor[] chapterMentors { get; init; }
    public int selectedChapterIndex { get; private set; }

    /// <summary>
    /// Set when the next land itself was touched during the speech. MentorClosed then passes that
    /// click on, so the player needn't click again.
    /// </summary>
    private bool isInAHurry;

    public void ShowFor(int activeChapterIndex)
    {
        (selectedChapterIndex, isInAHurry) = (activeChapterIndex, false);
        // The difference tells a button where its land stands. With index 2, lands 0 and 1 get 2
        // and 1 and count as left behind, land 2 gets 0, and land 3 gets -1.
        for (int i = 0; i < chapterButtons.Length; i++)
            chapterButtons[i].ShowFor(activeChapterIndex - i);
        // The index must lie within both arrays, since the mentor is taken here and the button of
        // the same land in IsAhead; outside them the access throws.
        WarmodeWorldViewMentor mentor = chapterMentors[activeChapterIndex];
        mentor.OnClosed += MentorClosed;
        // A touch on the next land counts as an early choice, a touch on another land merely ends
        // the speech.
        foreach (WarmodeWorldViewChapterButton button in chapterButtons)
            button.OnTouchedTooSoon += IsAhead(button) ? Hurry : mentor.Leave;
        Open();
        mentor.Show(activeChapterIndex, audioPlayer);
    }

    public void PointerClicked(PointerEventData data) => chapterMentors[selectedChapterIndex].Leave();

    private bool IsAhead(WarmodeWorldViewChapterButton button) => button == chapterButtons[selectedChapterIndex];

    // A click on the land during the speech ends the speech too.
    private void Hurry()
    {
        // The flag counts even while the speaker is already fading out, when Hurry on the mentor
        // changes nothing, because MentorClosed reads it only after the fade.
        isInAHurry = true;
        chapterMentors[selectedChapterIndex].Hurry();
    }

    private void MentorClosed()
    {
        WarmodeWorldViewMentor mentor = chapterMentors[selectedChapterIndex];
        mentor.OnClosed -= MentorClosed;
        // A handler is removed only if it has the same target and method as the one added, so this
        // must make the same choice as ShowFor, with the same mentor. A handler left behind would
        // answer again on the next visit.
        foreach (WarmodeWorldViewChapterButton touched in chapterButtons)
            touched.OnTouchedTooSoon -= IsAhead(touched) ? Hurry : mentor.Leave;
        WarmodeWorldViewChapterButton button = chapterButtons[selectedChapterIndex];
        button.OnChapterSelected += ChapterSelected;
        // Invite must come before Clicked, which without an invitation would only raise
        // OnTouchedTooSoon, and after the subscription, so that the choice is heard.
        button.Invite(audioPlayer);
        if (isInAHurry)
            button.Clicked();
    }

    private void ChapterSelected()
    {
        chapterButtons[selectedChapterIndex].OnChapterSelected -= ChapterSelected;
        Close();
        OnViewClosed?.Invoke();
    }
}

public sealed class WarmodeWorldViewMentor : Component
{
    private const float FadeSeconds = 1;

    private IAudioPlayer? audioPlayer;
    /// <summary>
    /// Locked except between the end of the fade in and the start of the fade out. A click before
    /// the speaker has appeared is thus ignored, and a second one while he goes can't start another
    /// fade or raise OnClosed twice.
    /// </summary>
    private bool inputLocked = true,
        isHurried;

    public event Action? OnClosed;

    public required LocalizedText description { get; init; }
    public required CanvasGroup group { get; init; }

    public void Show(int chapterIndex, IAudioPlayer? audioPlayer)
    {
        this.audioPlayer = audioPlayer;
        (sceneObject.active, group.alpha, isHurried) = (true, 0, false);
        description.key = ChaptersConfigLoader.DescriptionKey(chapterIndex);
        audioPlayer?.PlaySound("open_tutorial_tips");
        // A Hurry that came during the fade in found the input locked and left only its flag,
        // which is acted on here.
        Fade(1, () =>
        {
            inputLocked = false;
            if (isHurried)
                Leave();
        });
    }

    /// <summary>Makes the speaker leave as soon as he has appeared.</summary>
    public void Hurry()
    {
        // The flag serves a speaker who is still appearing, the call to Leave one who already
        // stands there. Show clears the flag again.
        isHurried = true;
        Leave();
    }

    public void Leave()
    {
        if (inputLocked)
            return;
        audioPlayer?.PlaySound("open_tutorial_tips");
        inputLocked = true;
        Fade(0, () =>
        {
            sceneObject.active = false;
            OnClosed?.Invoke();
        });
    }

    private void Fade(float to, Action done) =>
        world.tweens.To(() => group.alpha, value => group.alpha = value, to, FadeSeconds).Then(done).For(this);
}

public sealed class WarmodeWorldViewChapterButton : Component
{
    private const float MistSeconds = 1.6f;

    private IAudioPlayer? audioPlayer;
    private bool isInvited,
        alreadyClicked;

    public event Action? OnChapterSelected;

    /// <summary>Raised when the land is touched while somebody still speaks about it.</summary>
    public event Action? OnTouchedTooSoon;

    public required SceneObject touchPointer { get; init; }
    public required Image selectedIcon { get; init; }
    public required SceneObject completedMark { get; init; }

    /// <summary>The mist over a land that the player hasn't reached yet.</summary>
    public required Image mist { get; init; }

    /// <summary>All of the land, for a click; and for Enter once it may be chosen.</summary>
    public required Button land { get; init; }

    /// <param name="chaptersBehind">Above 0 for a land that the player has left, below for one that lies ahead.</param>
    public void ShowFor(int chaptersBehind)
    {
        // The same button serves later visits too, so whatever Invite and Clicked have set is
        // taken back here.
        isInvited = alreadyClicked = land.isDefault = false;
        completedMark.active = chaptersBehind > 0;
        mist.sceneObject.active = chaptersBehind <= 0;
        touchPointer.active = selectedIcon.sceneObject.active = false;
        mist.alpha = 1;
        // Only the next land clears, within 1.6 seconds. Lands further ahead keep their full mist,
        // and for those left behind it was switched off above.
        if (chaptersBehind == 0)
            world.tweens.To(() => mist.alpha, value => mist.alpha = value, 0, MistSeconds).For(this);
    }

    /// <summary>Allows the land to be chosen, once.</summary>
    public void Invite(IAudioPlayer? audioPlayer)
    {
        this.audioPlayer = audioPlayer;
        isInvited = touchPointer.active = land.isDefault = true;
        transform.SetAsLastSibling(); // at its borders its neighbours don't get in the way
        Transform hand = touchPointer.transform;
        // The pulse may have been stopped at any size on an earlier visit, and the new one starts
        // from the current scale.
        hand.localScale = Vector3.One;
        world
            .tweens.To(() => hand.localScale, value => hand.localScale = value, new Vector3(1.25f), .6f)
            .Loops(Tween.Endless, LoopKind.BackAndForth)
            .For(this);
    }

    /// <summary>
    /// A click has three outcomes: before Invite it only raises OnTouchedTooSoon, the first one
    /// after it chooses the land, and later ones do nothing, so OnChapterSelected can't be raised
    /// twice for one visit.
    /// </summary>
    public void Clicked()
    {
        if (!isInvited)
            OnTouchedTooSoon?.Invoke();
        if (!isInvited || alreadyClicked)
            return;
        alreadyClicked = true;
        // Ends the endless pulse of the hand and whatever is left of the mist's fade, whose final
        // value is therefore set by hand. It must run before the sequence below, which has the
        // same owner and would be stopped too.
        world.tweens.Kill(this);
        mist.alpha = 0;
        touchPointer.active = false;
        selectedIcon.sceneObject.active = true;
        audioPlayer?.PlaySound("enemy_appear_notification");
        Transform icon = selectedIcon.transform;
        (icon.localScale, selectedIcon.alpha) = (new(2.4f), .001f);
        // The flag waits for one second, then shrinks from 2.4 to its own size while it fades in,
        // so SetOut starts about 1.3 seconds after the click.
        world
            .tweens.Sequence()
            .AppendDelay(1)
            .Append(world.tweens.To(() => icon.localScale, value => icon.localScale = value, Vector3.One, .3f))
            .Join(world.tweens.To(() => selectedIcon.alpha, value => selectedIcon.alpha = value, 1, .3f))
            .AppendCall(() => StartRoutine(SetOut()))
            .For(this);
    }

    private IEnumerator SetOut()
    {
        // The land counts as chosen only when the sound has finished, which keeps the window open
        // until then. Without an audio player the choice is reported at once.
        if (audioPlayer is not null)
            yield return audioPlayer.PlaySoundAndWaitUntilFinished("start_battle");
        OnChapterSelected?.Invoke();
    }
}
