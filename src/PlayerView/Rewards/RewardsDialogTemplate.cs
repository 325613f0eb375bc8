/*
 * Builds the window that lists received rewards above a button for taking them. The list makes its
 * cards through AddItem and widens the window through makeRoom, so both are handed to it as
 * functions. Build connects the button last, when the view exists.
 */
namespace Viruzurive.PlayerView.Rewards;

internal sealed class RewardsDialogTemplate : ViewTemplate<RewardsView>
{
    private const float ItemSize = 118,
        Gap = 12;
    /// <summary>
    /// Keeps the window wide enough for its title and note even with a single reward.
    /// </summary>
    private const int LeastAcross = 4;

    public override string path => "Metagame/UI/Dialogs/RewardsDialog";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("RewardsDialog", parent, WidthFor(LeastAcross));
        Label title = window.AddTitle();
        Label note = window.content.AddText(TextStyles.Body, align: new(.5f), wraps: true, name: "Note");
        ScrollRewardView list = AddRewards(window, title);
        Button take = window.AddButtons().transform.AddButton(ButtonKind.Main, "ui/ID_TAKE");
        RewardsView view = window.top.Add(
            new RewardsView
            {
                bornVisible = false,
                fadeBackground = true,
                animatedPart = window.animatedPart,
                rewardView = list,
                note = note,
            }
        );
        take.clicked = view.TakeRewardsButtonClicked;
        return window.top;
    }

    /// <summary>Adds the list of rewards to the window, which grows with them.</summary>
    private static ScrollRewardView AddRewards(KitWindow window, Label title)
    {
        RectTransform rewards = window.content.AddPlace("Rewards", 100, ItemSize + 8);
        // Lays the cards out in centred rows and grows in height when they need more than one row.
        rewards.sceneObject.Add(
            new Grid
            {
                cellSize = new(ItemSize),
                gap = Gap,
                alignment = new(.5f),
                growsHigh = true,
            }
        );
        // makeRoom receives the number of cards side by side and changes the width alone. With 2
        // cards the window stays as wide as for 4; with 6 it grows.
        return rewards.sceneObject.Add(
            new ScrollRewardView
            {
                titleLocalize = title.Get<LocalizedText>(),
                rewardsParent = rewards,
                itemTemplate = AddItem,
                makeRoom = across =>
                    window.column.rectangle.size = window.column.rectangle.size with { X = WidthFor(Math.Max(across, LeastAcross)) },
            }
        );
    }

    /// <summary>
    /// Each card takes 118 + 12 = 130, including a gap after the last one. Four cards give 4 * 130
    /// + 8 = 528, plus the window's edge on both sides.
    /// </summary>
    private static float WidthFor(int across) => 2 * KitWindow.Edge + across * (ItemSize + Gap) + 8;

    /// <summary>Adds a card with a thing's picture, and its number on a plate below it.</summary>
    private static RewardItem AddItem(Transform parent)
    {
        // Makes a new, empty card on each call; the picture and number are filled in through the
        // returned RewardItem.
        Image card = parent.AddSurface("window/panel", "Reward");
        card.rectangle.sizeDelta = new(ItemSize);
        Image icon = card.transform.AddPlace("Icon").sceneObject.Add<Image>();
        icon.rectangle.Pin(new(.5f, 1), new(0, -10), new(76));
        Label amount = card.transform.AddText(TextStyles.RowTitle with { Size = 19 }, align: new(.5f), name: "Amount");
        // Pinned to the bottom edge, while the icon hangs from the top. The width of 118 - 16 =
        // 102 keeps the number inside the card.
        amount.rectangle.Pin(new(.5f, 0), new(0, 8), new(ItemSize - 16, 24));
        return card.sceneObject.Add(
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
