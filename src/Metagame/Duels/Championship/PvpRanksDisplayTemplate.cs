/*
 * Puts together the scene objects of the ranks window and wires them into its view. Build makes a
 * scrolling strip of cards through AddRank, then a row about the season's end, and last the view
 * that ties them together. The cards are created from left to right and then reversed, so the
 * view's first item is the rightmost card. Texts and pictures that depend on the player stay unset
 * here and come with the view's FillWith.
 */
using Viruzurive.Player.Duels.Ranks;

namespace Viruzurive.Metagame.Duels.Championship;

/// <summary>Builds the window of all ranks: cards on a shelf.</summary>
internal sealed class PvpRanksDisplayTemplate : ViewTemplate<PvpRanksDisplayView>
{
    /// <summary>
    /// The cards' measures depend on one another: the offsets in AddRank are fixed numbers that
    /// suit these heights, so a change here means going over them too.
    /// </summary>
    private const float High = 492,
        CardWide = 170,
        Gap = 28,
        CardHigh = 300,
        ViewWide = 150,
        ViewHigh = 104;

    public override string path => "Metagame/UI/Widgets/PvpRanksWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("PvpRanksWidget", parent, CardBoard.LeastWidth, High);
        window.column.gap = 12;
        window.AddTitle("pvp/ID_RANKS_TITLE");
        CustomScrollRect strip = window.AddCards(Gap, "Ranks").Taking(share: 1);
        // Half a gap at the sides, 28 / 2 = 14.
        strip.content.sceneObject.Get<Row>().margins = new(Gap / 2, 20, Gap / 2, 8);
        // The lowest rank stands on the left, at the tavern's door, so the items are reversed.
        PvpRankItem[] items = [.. Enumerable.Range(0, PvpRanksConfigLoader.RanksShown).Select(_ => AddRank(strip.content)).Reverse()];
        Row end = window.content.AddRow(10, "SeasonEnd").Taking(height: 30);
        end.transform.AddText(TextStyles.Body, "pvp/ID_RANKS_SEASON_END");
        // Kept in a variable because the timer is added to this label's own scene object further
        // down.
        Label time = end.transform.AddText(TextStyles.Label, name: "Time");
        // An empty place 24 wide that sets the remaining time apart from the glory.
        end.transform.AddPlace("Gap", 24, 10).sceneObject.Add(new LayoutItem { width = 24 });
        end.transform.AddText(TextStyles.Body, "pvp/ID_RANKS_SEASON_GLORY");
        end.transform.AddIcon("glory", "/small");
        // The order matters: the Glory label is created inside this initializer, after the icon,
        // and so becomes the last child of the row.
        PvpSeasonEndPanel panel = end.sceneObject.Add(
            new PvpSeasonEndPanel
            {
                gloryPointsLabel = end.transform.AddText(TextStyles.Label, name: "Glory"),
                tillEndTimer = time.sceneObject.Add(new TextTimerView { format = TextTimerView.Format.Chars }),
            }
        );
        // Created after the cards, the strip and the panel, since its required properties take
        // them at construction.
        PvpRanksDisplayView view = window.top.Add(
            new PvpRanksDisplayView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                items = items,
                ranksScrollRect = strip,
                endSeasonPanel = panel,
            }
        );
        // Closing goes through the view, which therefore has to exist by now.
        window.AddClose(view.Close);
        return window.top;
    }

    /// <summary>
    /// Lays out one card and returns its item. The picture, name, glory and line are placed from
    /// the top edge, the reward from the bottom edge.
    /// </summary>
    private static PvpRankItem AddRank(Transform shelf)
    {
        Image card = shelf.AddSurface("window/panel", "Rank").Taking(width: CardWide, height: CardHigh),
            current = card.transform.AddPicture("window/panel/chosen", name: "Current");
        current.rectangle.Stretch();
        Image picture = card.transform.AddDuelPicture("", ViewWide, ViewHigh, "View");
        // The picture takes 10 to 114 from the top (10 + 104), the name 120 to 164, the glory 168
        // to 192, and the line starts at 198. A higher picture would run into the name.
        picture.rectangle.Pin(new(.5f, 1), new(0, -10), new(ViewWide, ViewHigh));
        // A child of the picture, so it keeps its place in the corner if the picture is moved.
        Image candle = picture.transform.AddDuelPicture("candle", 26, 44);
        candle.rectangle.Pin(new(1, 1), new(-16, -14), new(26, 44));
        Label number = card.transform.AddLevel(),
            name = card.transform.AddText(TextStyles.Label, align: new(.5f), wraps: true, name: "Name");
        name.rectangle.Pin(new(.5f, 1), new(0, -120), new(CardWide - 20, 44));
        Row glory = card.transform.AddRow(4, "Glory");
        glory.rectangle.Pin(new(.5f, 1), new(0, -168), new(CardWide - 20, 24));
        glory.transform.AddIcon("glory", "/small");
        // The key's text has a POINTS parameter, which the item sets when it is filled.
        Label points = glory.transform.AddText(TextStyles.Quiet, "pvp/ID_RANKS_FROM", name: "Points");
        Image line = card.transform.AddLine();
        line.rectangle.Pin(new(.5f, 1), new(0, -198), new(CardWide - 40, 2));
        Image reward = card.transform.AddPlace("Reward").sceneObject.Add(new Image { keepsSize = true });
        // Shares its place with the label for no reward below (38 to 92 and 40 to 62 from the
        // bottom). They may overlap because the item shows one or the other.
        reward.rectangle.Pin(new(.5f, 0), new(0, 38), new(54));
        Label amount = card.transform.AddText(TextStyles.Label, align: new(.5f), name: "Amount"),
            none = card.transform.AddText(TextStyles.Quiet, "pvp/ID_RANKS_NO_REWARD", new(.5f), name: "None");
        amount.rectangle.Pin(new(.5f, 0), new(0, 12), new(CardWide - 20, 22));
        none.rectangle.Pin(new(.5f, 0), new(0, 40), new(CardWide - 20, 22));
        Image taken = card.transform.AddIcon("tick", name: "Received");
        // Keeps the size that AddIcon gave it and changes the place alone.
        taken.rectangle.Pin(new(1, 0), new(-12, 48), taken.rectangle.sizeDelta);
        PvpRankItem item = card.sceneObject.Add(
            new PvpRankItem
            {
                picture = picture,
                number = number,
                rankName = name.Get<LocalizedText>(),
                leastGlory = points.Get<LocalizedText>(),
                rewardIcon = reward,
                rewardAmount = amount,
                notRewardLabel = none.sceneObject,
                rewardReceivedRibbon = taken.sceneObject,
                currentRankPanel = current.sceneObject,
                candle = candle.sceneObject,
            }
        );
        // The whole card reacts to a click. This comes last because the handler needs the finished
        // item.
        card.sceneObject.AddClicking(new Button { image = null, clicked = item.Clicked });
        return item;
    }
}
