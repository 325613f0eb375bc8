/*
 * Shows a scrolling row of numbered prizes and marks which are won, next or far off.
 * PrizeStrip.Show fills one PrizePanel for each prize, reusing panels from earlier calls, and then
 * scrolls so that the latest won prizes stay in sight. Scrolling waits for the end of the frame,
 * when the row's new width can be measured. PrizeStripKit creates the strip inside a column.
 */
using System.Globalization;
using Viruzurive.Core.Pictures;

namespace Viruzurive.PlayerView.Rewards;

/// <summary>A prize on the way, with the number of the fight that brings it.</summary>
public readonly record struct PrizeAhead(int Number, IRewardInfo Reward, PrizePlace Place);

public enum PrizePlace
{
    /// <summary>
    /// Drawn plainly: no tick, no frame and full opacity.
    /// </summary>
    Ahead,
    Won,

    /// <summary>The next victory brings it.</summary>
    Next,

    /// <summary>Others come first.</summary>
    Far,
}

/// <summary>The prizes of all fights to come, side by side. What doesn't fit is scrolled.</summary>
public sealed class PrizeStrip : Component
{
    /// <summary>How many of the prizes that are won stay in sight.</summary>
    private const int WonInSight = 2;

    /// <summary>
    /// Grows to the longest list shown so far. Panels beyond the current list are hidden and kept
    /// for later.
    /// </summary>
    private readonly List<PrizePanel> panels = [];

    /// <summary>Tells more about a prize, by its index. Without it there is nothing to click.</summary>
    public Action<int>? clicked { private get; set; }

    public required CustomScrollRect scroll { get; init; }

    /// <summary>
    /// Set clicked before the first call, since a panel gets its button only when it is created.
    /// </summary>
    public void Show(IReadOnlyList<PrizeAhead> prizes)
    {
        // Runs over the longer of both lists. With 5 panels and 3 prizes, indexes 3 and 4 are
        // switched off; with 3 panels and 5 prizes, two panels are added.
        for (int i = 0; i < Math.Max(prizes.Count, panels.Count); i++)
        {
            // A copy for the click handler. The loop variable is shared by all rounds, so a
            // handler using it would report its final value.
            int index = i;
            if (i == panels.Count)
                panels.Add(PrizePanel.AddTo(scroll.content, clicked is null ? null : () => clicked(index)));
            panels[i].sceneObject.active = i < prizes.Count;
            if (i < prizes.Count)
                panels[i].Show(prizes[i]);
        }
        int won = prizes.Count(static prize => prize.Place == PrizePlace.Won);
        // With 5 of 10 prizes won the share is (5 - 2) / 10 = .3. With 1 won it is -.1, which
        // ScrollTo limits to the left end. The cast prevents a whole-number division.
        StartRoutine(ScrollTo((won - WonInSight) / (float)prizes.Count));
    }

    /// <param name="share">The position among all prizes. Some of them may lie beyond the left edge.</param>
    private IEnumerator ScrollTo(float share)
    {
        yield return Wait.EndOfFrame;
        float hidden = scroll.content.size.X - scroll.viewport.size.X;
        // Turns a share of the whole content into a share of the hidden width. With content 1000
        // wide and a viewport of 400, 600 are hidden, so a share of .3 gives 300 / 600 = .5. If
        // nothing is hidden, the position is 0, which also avoids dividing by zero.
        scroll.horizontalNormalizedPosition = hidden <= 0 ? 0 : Math.Clamp(share * scroll.content.size.X / hidden, 0, 1);
    }
}

/// <summary>One prize: ticked off, next in its frame, or still pale.</summary>
public sealed class PrizePanel : Component
{
    public const float Height = 204;

    private const float Width = 88,
        PrizeHeight = 50,
        FarAlpha = .55f;
    /// <summary>
    /// The number of reward slots made in each panel, whether or not a prize fills them.
    /// </summary>
    private const int MostPrizes = 3;

    public required Label number { get; init; }
    public required RewardView rewards { get; init; }
    public required SceneObject tick { get; init; }
    public required SceneObject frame { get; init; }
    public required CanvasGroup inside { get; init; }

    public static PrizePanel AddTo(Transform strip, Action? clicked)
    {
        RectTransform place = strip.AddPlace("Wave", Width, Height);
        Image panel = place.AddSurface("window/panel", "Panel");
        panel.rectangle.Stretch();
        if (clicked is not null)
            panel.sceneObject.AddClicking(new Button { image = panel, clicked = clicked });
        Image next = place.AddPicture("window/panel/chosen", name: "Next");
        next.rectangle.Stretch();
        RectTransform inside = place.AddPlace("Inside").Stretch();
        // Fades the number and the prizes together. The panel, the frame and the tick lie outside
        // this group and keep their full opacity.
        CanvasGroup normal = inside.sceneObject.Add(new CanvasGroup());
        Label number = inside.AddText(TextStyles.Heading with { Size = 19 }, align: new(.5f), name: "Number");
        number.rectangle.Pin(new(.5f, 1), new(0, -8), new(Width - 10, 26));
        Column prizes = inside.AddColumn(4, "Prizes");
        prizes.alignment = new(.5f);
        prizes.sceneObject.rectangle.Stretch(6, 8, 6, 36);
        Image tick = place.AddIcon("tick", name: "Done");
        tick.rectangle.Pin(new(1, 1), new(4, 4), tick.rectangle.sizeDelta);
        return place.sceneObject.Add(
            new PrizePanel
            {
                number = number,
                rewards = prizes.sceneObject.Add(
                    new RewardView { rewardItems = [.. Enumerable.Range(0, MostPrizes).Select(_ => AddPrize(prizes.transform))] }
                ),
                tick = tick.sceneObject,
                frame = next.sceneObject,
                inside = normal,
            }
        );
    }

    public void Show(PrizeAhead prize)
    {
        number.text = prize.Number.ToString(CultureInfo.InvariantCulture);
        rewards.reward = prize.Reward;
        tick.active = prize.Place == PrizePlace.Won;
        frame.active = prize.Place == PrizePlace.Next;
        inside.alpha = prize.Place == PrizePlace.Far ? FarAlpha : 1;
    }

    private static RewardItem AddPrize(Transform column)
    {
        RectTransform place = column.AddPlace("Prize", Width - 12, PrizeHeight);
        place.sceneObject.Add(new LayoutItem { height = PrizeHeight });
        Image icon = place.AddPlace("Icon").sceneObject.Add<Image>();
        icon.rectangle.Pin(new(.5f, 1), Vector2.Zero, new(34));
        Label amount = place.AddText(TextStyles.Label with { Size = 14.5f }, align: new(.5f), name: "Amount");
        amount.rectangle.Pin(new(.5f, 0), Vector2.Zero, new(Width - 12, 17));
        return place.sceneObject.Add(
            new RewardItem
            {
                icon = icon,
                amount = amount,
                showAmountOfOne = false,
                tooltipAlign = new(.5f, 1),
                tooltipPivot = new(.5f, 0),
            }
        );
    }
}

public static class PrizeStripKit
{
    /// <summary>
    /// The strip takes its height from the panels, so a change to PrizePanel.Height carries over to
    /// it.
    /// </summary>
    public static PrizeStrip AddPrizeStrip(this Transform column)
    {
        CustomScrollRect scroll = column.AddStrip(6, "Waves").Taking(height: PrizePanel.Height);
        return scroll.sceneObject.Add(new PrizeStrip { scroll = scroll });
    }
}
