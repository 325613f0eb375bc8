/*
 * Shows one level-up at a time and reports which gift the player takes. SetHeroInfo fills the
 * window and clears the last choice, Open plays the entrance, a click on a card selects it, and
 * the accept button plays the last clip before OnAccept is raised. PlayAnimation runs each clip in
 * a routine that waits for the animator to report the clip's end and then calls what should
 * follow. The inherited state and isTaken decide which clicks count meanwhile.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Clips;

namespace Viruzurive.PlayerView.Heroes.LevelUp;

/// <summary>A hero has reached a level: he stands in the light, and the player chooses one of two gifts.</summary>
public sealed class HeroesLevelUpView : Widget, IHeroesLevelUpView
{
    public const string Reveal = "LevelupReveal",
        FastDisappear = "LevelupFastDisapear";

    /// <summary>
    /// Names of clips whose end was reported and which Play hasn't picked up yet.
    /// </summary>
    private readonly List<string> animationEnded = [];
    private SelectionType selected = SelectionType.None;
    private Routine? activeAnimationRoutine;
    private string currentAnimation = "";
    /// <summary>
    /// Set from accepting until the next SetHeroInfo, so that a gift can't be changed or taken
    /// twice while the last clip runs.
    /// </summary>
    private bool isTaken;

    /// <summary>
    /// Left and Right are sent through OnAccept as the index of the gift, so their numbers must
    /// stay 0 and 1. None is never sent.
    /// </summary>
    public enum SelectionType
    {
        None = -1,
        Left = 0,
        Right = 1,
    }

    public event Action<int>? OnAccept;

    public required Label firstParameterLabel { get; init; }
    public required Label secondParameterLabel { get; init; }
    public required Label firstEffectLabel { get; init; }
    public required Label secondEffectLabel { get; init; }
    public required Image firstParameterIcon { get; init; }
    public required Image secondParameterIcon { get; init; }
    public required ParamButton firstParameter { get; init; }
    public required ParamButton secondParameter { get; init; }
    public required LocalizedText nameLabel { get; init; }
    public required LocalizedText sloganLabel { get; init; }
    public required Label levelLabel { get; init; }
    public required Bar progress { get; init; }
    public required LentPicture stage { get; init; }
    public required LentFigure figure { get; init; }
    public required Button accept { get; init; }
    public required Animator animator { get; init; }

    public void SetHeroInfo(IUpgradedHeroInfo info)
    {
        (sloganLabel.key, nameLabel.key) = (info.sloganId, info.nameId);
        levelLabel.text = info.newLevel.ToString(CultureInfo.InvariantCulture);
        // A hero who is several levels behind has a share above 1.
        progress.share = Math.Clamp(info.experienceProgress, 0, 1);
        stage.Show($"UI/HeroStages/{info.hero.heroKindred?.id}");
        figure.Show(info.hero.character);
        (firstParameterLabel.text, secondParameterLabel.text) = (info.firstParamDescription, info.secondParamDescription);
        (firstEffectLabel.text, secondEffectLabel.text) = (info.firstEffect, info.secondEffect);
        firstParameterIcon.sprite = world.Picture($"icon/{info.firstGift.icon}/huge");
        secondParameterIcon.sprite = world.Picture($"icon/{info.secondGift.icon}/huge");
        (firstParameter.about.key, secondParameter.about.key) = (info.firstGift.aboutKey, info.secondGift.aboutKey);
        Select(SelectionType.None);
        (currentAnimation, activeAnimationRoutine, isTaken) = ("", null, false);
        // This can run inside the routine of the accept clip, when OnAccept leads straight to the
        // next level. The routine has been forgotten just above, so Open doesn't try to stop the
        // one it is called from.
        animationEnded.Clear();
    }

    public void OnFirstParameterClick() => Choose(SelectionType.Left, "RightBtnChooseInvert", "LeftBtnChoose");

    public void OnSecondParameterClick() => Choose(SelectionType.Right, "LeftBtnChooseInvert", "RightBtnChoose");

    public void OnAcceptButtonClicked()
    {
        if (state == State.Closed || isTaken || selected == SelectionType.None)
            return;
        // The callback runs only when the clip has ended, so it keeps its own copy of the choice.
        SelectionType taken = selected;
        isTaken = true;
        accept.interactable = false;
        audioPlayer?.PlaySound("level_up_accept");
        figure.Play("win");
        PlayAnimation(taken == SelectionType.Right ? "RightBtnAccept" : "LeftBtnAccept", () =>
        {
            // Comes before the report, because the handler may open the window for the next level
            // at once, and Open does nothing unless the state is Closed.
            MakeInactive();
            OnAccept?.Invoke((int)taken);
        });
    }

    public override void Open()
    {
        if (state != State.Closed)
            return;
        if (canvasGroup is not null)
            (canvasGroup.alpha, canvasGroup.blocksPointer) = (1, true);
        UIManager.main.MakeTopMost(this);
        PlayAnimation(Reveal, MakeActive);
    }

    /// <summary>
    /// Works only on a window at rest: while a clip runs, or after an accepted gift has put the
    /// window away, nothing happens.
    /// </summary>
    public override void Close()
    {
        if (state == State.Opened)
            PlayAnimation(FastDisappear, MakeInactive);
    }

    protected override void Created()
    {
        base.Created();
        animator.OnStateEnded += OnAnimationEnd;
    }

    /// <summary>
    /// The first clip is for a change of mind, the second for a first choice. Choosing left after
    /// right plays RightBtnChooseInvert, which shrinks the right card from 1.07 to .95 and grows
    /// the left one the other way.
    /// </summary>
    private void Choose(SelectionType side, string fromOther, string fromNothing)
    {
        if (state == State.Closed || isTaken || selected == side)
            return;
        // The clip started below stops the routine that would have called MakeActive at the end of
        // the entrance.
        if (currentAnimation == Reveal && state == State.Animated)
            MakeActive(); // quicker than the cards, whose entrance ends here
        // Has to be read before Select overwrites the old choice.
        string animation = selected == SelectionType.None ? fromNothing : fromOther;
        Select(side);
        // Play has set the state to Animated; without this step back, Close would no longer work.
        PlayAnimation(animation, () => state = State.Opened);
        if (world.keyboard.isSeen)
            world.keyboard.Give(accept, seen: true); // the next Enter takes what this one has chosen
    }

    private void Select(SelectionType side)
    {
        selected = side;
        firstParameter.ShowChosen(side == SelectionType.Left);
        secondParameter.ShowChosen(side == SelectionType.Right);
        accept.interactable = side != SelectionType.None;
    }

    // A new animation replaces the one that runs, whose end is then never reported.
    private void PlayAnimation(string name, Action? onDone)
    {
        // A clip that is already the current one isn't restarted, and the new onDone is dropped.
        if (currentAnimation == name)
            return;
        currentAnimation = name;
        activeAnimationRoutine?.Stop();
        // An end reported earlier must not finish the new clip.
        animationEnded.Clear();
        activeAnimationRoutine = StartRoutine(Play(name, onDone));
    }

    private IEnumerator Play(string name, Action? onDone)
    {
        state = State.Animated;
        animator.Play(name);
        // Looks once a frame, and Remove uses the report up so that it counts only once.
        while (!animationEnded.Remove(name))
            yield return null;
        onDone?.Invoke();
    }

    private void OnAnimationEnd(string name) => animationEnded.Add(name);
}

/// <summary>The button for one of the two gifts.</summary>
public sealed class ParamButton : ComponentUnderProfiler
{
    public required Button button { get; init; }
    public required SceneObject highlight { get; init; }

    /// <summary>The text that explains what the gift is good for.</summary>
    public required LocalizedText about { get; init; }

    /// <summary>
    /// Only marks the card. The choice itself is held by the view, which calls this for both cards
    /// so that at most one is marked.
    /// </summary>
    public void ShowChosen(bool chosen)
    {
        button.ShowChosen(chosen);
        highlight.active = chosen;
    }
}
