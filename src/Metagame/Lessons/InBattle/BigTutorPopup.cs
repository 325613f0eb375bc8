/*
 * Shows the speaker's words in a battle lesson and moves a hand along the cells that the player
 * should follow. SetupContent fills the popup, OnTutorialStepStarted subscribes it to the battle's
 * events, and Close undoes the subscriptions and stops the hand. While it is shown, a task's arrow
 * event starts the hand, wrong input changes or stresses the words, and TaskEvent closes the
 * popup. The hand is run by an endless tween, which writes the progress, and a routine, which
 * turns that progress into a place and into markers on the cells.
 */
using System.Globalization;
using Viruzurive.BattleScene;
using Viruzurive.BattleScene.Hud;
using Viruzurive.BattleScene.Status;
using Viruzurive.BattleView.Touch;
using Viruzurive.BattleView.Units.Moves;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Pointers;
using Viruzurive.Engine.Tweens;
using Viruzurive.Metagame.Lessons.Messages;

namespace Viruzurive.Metagame.Lessons.InBattle;

/// <summary>The professor speaks, and her hand draws the way that is to be gone.</summary>
public sealed class BigTutorPopup : TutorialPopup
{
    private const float FadeSeconds = .5f;
    /// <summary>
    /// Multiplied by the points of the prepared path, in which turns count twice.
    /// </summary>
    private const float SecondsPerPoint = .4f;
    private const float FarHand = 1.2f;
    private const float FreeMargin = 24;
    private const float AppearingSeconds = .28f,
        StressSeconds = .6f;
    private const float SmallAtFirst = .86f,
        Stressed = 1.2f;

    /// <summary>
    /// Stands in for content with fewer than four pieces. Its last piece lets the popup take
    /// clicks, so that such a step can still be clicked on.
    /// </summary>
    private static readonly string[] silence = ["", "1", "0", "1"];

    /// <summary>
    /// The path with its turns doubled. It stays filled after the hand has stopped, because Mark
    /// needs it to clear the cells.
    /// </summary>
    private readonly List<IntVector2> _arrowCellsPath = [];
    private readonly MovePolyLine line = new();
    private IInterpreter? interpreter;
    private BattleLogicStatusProvider? battleLogicStatusProvider;
    /// <summary>
    /// Not null only while the hand is drawing; AnswerTap and StopHand rely on that.
    /// </summary>
    private Routine? handRoutine;
    /// <summary>
    /// The step's own words, kept so that AskAgain can bring them back after AnswerTap has replaced
    /// them.
    /// </summary>
    private string asked = "";
    private Vector2 realHandScale = Vector2.One;
    /// <summary>
    /// Share of the path covered, from 0 to 1. The tween writes it and MoveHand reads it in each
    /// frame.
    /// </summary>
    private float progress;

    public required Label textField { get; init; }

    /// <summary>The speaker and her words, mirrored as a whole to look the other way.</summary>
    public required Transform root { get; init; }
    public required RectTransform textRoot { get; init; }
    public required SceneObject backgroundVariant1 { get; init; }
    public required SceneObject backgroundVariant2 { get; init; }
    public required Image tutor_hand_small { get; init; }

    /// <summary>The surface that covers the screen, so that a click anywhere continues the lesson.</summary>
    public required TouchArea background { get; init; }

    /// <summary>The sign that moves up and down while the lesson waits for a click.</summary>
    public required RectTransform goOn { get; init; }

    public override void Configure(IGameServicesProvider services) =>
        (interpreter, battleLogicStatusProvider) = (services.Require<IInterpreter>(), services.Get<BattleLogicStatusProvider>());

    /// <param name="content">
    /// The text's key, 1 to face as drawn, how much higher the words stand (0 for the first background), 1 to take clicks.
    /// </param>
    public override void SetupContent(string content)
    {
        // "key,0,40,1" mirrors the speaker, raises the words by 40, takes the second background
        // and accepts clicks.
        string[] pieces = content.Split(',');
        if (pieces.Length < 4)
            pieces = silence;
        textField.text = asked = interpreter!.Translate(pieces[0]);
        // A piece that is no number leaves 0, and so the first background.
        int.TryParse(pieces[2], NumberStyles.Integer, CultureInfo.InvariantCulture, out int rise);
        (backgroundVariant1.active, backgroundVariant2.active) = (rise == 0, rise != 0);
        textRoot.anchoredPosition = textRoot.anchoredPosition with { Y = rise };
        // The text gets the same sign as the root around it, so the two mirrorings cancel out and
        // the letters stay readable.
        root.localScale = textField.transform.localScale = new(pieces[1] == "1" ? 1 : -1, 1, 1);
        background.blocksPointer = pieces[3] == "1";
        goOn.sceneObject.active = background.blocksPointer;
        tutor_hand_small.sceneObject.active = false;
        // The popup may still stand at the top from an earlier step.
        StandAt(bottom: true);
    }

    public override void OnTutorialStepStarted()
    {
        if (battleLogicStatusProvider is null)
            return;
        // Close has to follow each start, or the next start would subscribe the handlers a second
        // time.
        battleLogicStatusProvider.TaskEvent += OnCloseRequest;
        battleLogicStatusProvider.TaskArrowEvent += StartArrowAnimationOverCells;
        battleLogicStatusProvider.OnElseTapped += AnswerTap;
        battleLogicStatusProvider.OnElseDrawn += AskAgain;
    }

    public override void Open()
    {
        base.Open();
        Rectangle words = workingArea.rect;
        // The rectangle is the words' area in world units, built around its middle: 400 by 100 at
        // scale 2 covers 800 by 200. If the highlight shines there, the words move to the top so
        // as not to cover it. Without a highlight they stay below.
        if (
            highlight?.IsBrightAt(
                new(workingArea.worldMiddle - words.Size * workingArea.lossyScale.X / 2, words.Size * workingArea.lossyScale.X)
            ) == true
        )
            StandAt(bottom: false);
        audioPlayer?.PlaySound("open_tutorial_hero");
        Appear(SmallAtFirst, AppearingSeconds);
    }

    public void OnCloseRequest()
    {
        // Only a close asked for by a task puts out the highlight here; Close itself doesn't touch
        // it.
        highlight?.MakeInvisible();
        Close();
    }

    public override void Close()
    {
        // The markers lie on the ground's cells and not in this popup, so they have to be cleared
        // separately.
        StopHand();
        if (battleLogicStatusProvider is not null)
        {
            battleLogicStatusProvider.TaskEvent -= OnCloseRequest;
            battleLogicStatusProvider.TaskArrowEvent -= StartArrowAnimationOverCells;
            battleLogicStatusProvider.OnElseTapped -= AnswerTap;
            battleLogicStatusProvider.OnElseDrawn -= AskAgain;
        }
        base.Close();
    }

    /// <summary>Moves the hand along the cells; it rests at every turn.</summary>
    public void StartArrowAnimationOverCells(IReadOnlyList<IntVector2> cells, bool flip)
    {
        // Must come before the list is cleared, since it takes the markers off the old path's
        // cells.
        StopHand();
        // A single cell has no direction, so a path that short only removes the former hand.
        if (cells.Count < 2 || SceneManager.Get is not { } scene)
            return;
        _arrowCellsPath.Clear();
        _arrowCellsPath.Add(cells[0]);
        IntVector2 direction = cells[1] - cells[0];
        for (int i = 1; i < cells.Count; i++)
        {
            IntVector2 step = cells[i] - cells[i - 1];
            // Adds the corner a second time, which is where the hand rests. (0,0), (1,0), (2,0),
            // (2,1) becomes five points with (2,0) twice, and takes 5 * 0.4 = 2 seconds.
            if (step != direction)
                _arrowCellsPath.Add(cells[i - 1]);
            _arrowCellsPath.Add(cells[i]);
            direction = step;
        }
        MakeRoomFor(cells, scene);
        // Set before the routine starts, because BeginLoop and FadeHand multiply their scales by
        // it.
        realHandScale = new(flip ? -1 : 1, 1);
        handRoutine = StartRoutine(MoveHand(scene));
    }

    protected override void OnPointerClick(PointerEventData data) => battleLogicStatusProvider?.PopupEvent?.Invoke();

    protected override void Frame()
    {
        // TakeAnswer comes last, so the world is asked only while the popup is open and takes
        // clicks.
        if (state == State.Opened && background.blocksPointer && world.TakeAnswer())
            battleLogicStatusProvider?.PopupEvent?.Invoke();
    }

    /// <summary>Moves the text away from the cells that the player has to touch.</summary>
    private void MakeRoomFor(IReadOnlyList<IntVector2> cells, SceneManager scene)
    {
        // The test below is about the place at the bottom, so the words have to stand there first.
        // One cell within the margin is enough to send them to the top, which isn't tested.
        StandAt(bottom: true);
        Rectangle taken = workingArea.rect.Grown(FreeMargin);
        if (cells.Any(cell => taken.Contains(workingArea.ToLocal(PlaceOf(cell)))))
            StandAt(bottom: false);

        Vector2 PlaceOf(IntVector2 cell)
        {
            Vector3 at = scene.groundView.GetCellView(cell)!.tokenRoot.transform.position;
            return scene.gameCamera.sceneCamera.WorldToScreen(new(at.X, at.Y));
        }
    }

    private void StandAt(bool bottom)
    {
        // The distance from the edge without its sign: 30 at the bottom becomes -30 at the top,
        // and repeated calls don't add up.
        float rise = MathF.Abs(workingArea.anchoredPosition.Y);
        workingArea.anchorMin = workingArea.anchorMax = workingArea.pivot = new(.5f, bottom ? 0 : 1);
        workingArea.anchoredPosition = workingArea.anchoredPosition with { Y = bottom ? rise : -rise };
        // The ribbon at the top says whose turn it is. The text would cover its words, so it is hidden.
        if (!bottom)
            SceneManager.UiManager?.Notification.@short.GiveWay();
    }

    /// <summary>Whoever clicks where he has to draw is told how.</summary>
    private void AnswerTap()
    {
        // The hint about drawing replaces the words only while a hand shows a way; otherwise they
        // just leap.
        if (state == State.Opened && handRoutine is not null)
            textField.text = interpreter!.Translate("tutorial/ID_FIRST_DRAW");
        Stress();
    }

    /// <summary>Whoever has drawn another way knows how to draw, and is told once more which way.</summary>
    private void AskAgain()
    {
        if (state == State.Opened)
            textField.text = asked;
        Stress();
    }

    /// <summary>The words leap up when the player does something else than they ask.</summary>
    private void Stress()
    {
        if (state != State.Opened)
            return;
        audioPlayer?.PlaySound("open_tutorial_hero");
        Appear(Stressed, StressSeconds);
    }

    /// <param name="size">From which the words grow or shrink to their own.</param>
    private void Appear(float size, float seconds)
    {
        // The sign keeps the speaker facing her way: mirrored and stressed, she goes from (-1.2,
        // 1.2) back to (-1, 1).
        float side = MathF.Sign(root.localScale.X);
        // A leap that is still running would write the same scale, so it is ended first.
        world.tweens.Kill(root);
        root.localScale = new(side * size, size, 1);
        world
            .tweens.To(() => root.localScale, value => root.localScale = value, new Vector3(side, 1, 1), seconds)
            .Ease(Easing.OutCubic)
            .For(root);
        world.tweens.Kill(goOn);
        // Killing the tween leaves the sign somewhere on its way; from 0 it again swings the full
        // 6 units.
        goOn.anchoredPosition = goOn.anchoredPosition with { Y = 0 };
        world
            .tweens.To(() => goOn.anchoredPosition, value => goOn.anchoredPosition = value, goOn.anchoredPosition with { Y = 6 }, .4f)
            .Loops(Tween.Endless, LoopKind.BackAndForth)
            .For(goOn);
    }

    private IEnumerator MoveHand(SceneManager scene)
    {
        line.InitWithIndexLength(
            [.. _arrowCellsPath.Select(cell => scene.groundView.GetCellView(cell)!.tokenRoot.transform)],
            _arrowCellsPath
        );
        tutor_hand_small.sceneObject.active = true;
        // Hides the hand at the start before its first fade. The sequence calls it again at the
        // end of each pass.
        BeginLoop();
        // One pass is fading in, moving and fading out: 0.5 + 2 + 0.5 = 3 seconds for five points.
        // The tag at the end lets StopHand kill the whole sequence.
        world
            .tweens.Sequence()
            .Append(FadeHand(1, 1))
            .Append(
                world.tweens.To(() => progress, value => progress = value, 1, SecondsPerPoint * _arrowCellsPath.Count).Ease(Easing.Linear)
            )
            .Append(FadeHand(0, FarHand))
            .AppendCall(BeginLoop)
            .Loops(Tween.Endless)
            .For(tutor_hand_small);
        int reached = 0;
        // Ends only when StopHand stops the routine.
        while (true)
        {
            float share = line.Get(progress * line.length, out MovePolyLine.Item? from, out MovePolyLine.Item? to);
            Vector3 at = Vector3.Lerp(from!.transform.position, to!.transform.position, share);
            // Worked out anew in each frame, so the hand stays on its cells when the camera moves.
            tutor_hand_small.transform.position = scene.gameCamera.sceneCamera.WorldCameraToUISpace(at);
            // An index lower than the last one means that a new pass has begun, so the trail of
            // the former pass is wiped.
            if (from.index < reached)
                Mark(scene, false);
            scene.groundView.GetCellView(from.pos)?.ShowTutorialMoveMarker(true);
            // The next cell lights up once the hand is more than halfway there.
            if (share > .5f)
                scene.groundView.GetCellView(to.pos)?.ShowTutorialMoveMarker(true);
            reached = from.index;
            yield return null;
        }
    }

    private void BeginLoop()
    {
        progress = 0;
        tutor_hand_small.alpha = 0;
        tutor_hand_small.transform.localScale = new(realHandScale * FarHand, 1);
    }

    /// <summary>
    /// Fades and scales at the same time. A flipped hand going to 1.2 ends at (-1.2, 1.2), so it
    /// never turns round on the way.
    /// </summary>
    private Tween FadeHand(float alpha, float scale) =>
        world
            .tweens.Sequence()
            .Append(
                world
                    .tweens.To(() => tutor_hand_small.alpha, value => tutor_hand_small.alpha = value, alpha, FadeSeconds)
                    .Ease(Easing.Linear)
            )
            .Join(
                world.tweens.To(
                    () => tutor_hand_small.transform.localScale,
                    value => tutor_hand_small.transform.localScale = value,
                    new Vector3(realHandScale * scale, 1),
                    FadeSeconds
                )
            );

    private void StopHand()
    {
        if (handRoutine is null)
            return;
        // The routine has to stop before the markers are cleared, or its next frame would set them
        // again.
        handRoutine.Stop();
        handRoutine = null;
        world.tweens.Kill(tutor_hand_small);
        tutor_hand_small.sceneObject.active = false;
        if (SceneManager.Get is { } scene)
            Mark(scene, false);
    }

    private void Mark(SceneManager scene, bool seen)
    {
        foreach (IntVector2 cell in _arrowCellsPath)
            scene.groundView.GetCellView(cell)?.ShowTutorialMoveMarker(seen);
    }
}
