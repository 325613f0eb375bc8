using Viruzurive.Core.Pictures;
using Viruzurive.Player.Pass;

namespace Viruzurive.Metagame.Pass.Window;

/// <summary>A brass rail in a cloakroom, with a tag for each stage.</summary>
internal sealed class BattlePassTemplate : ViewTemplate<BattlePassView>
{
    private const float Wide = 900,
        Aside = 126,
        StageWide = 108,
        CardWide = 102,
        CardHigh = 158,
        Rail = 50,
        IconSize = 66,
        TagWide = 56,
        TagHigh = 46;

    public override string path => "Metagame/UI/Widgets/BattlePassView";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("BattlePassView", parent, Wide);
        window.AddTitle("guild/ID_TITLE");
        BattlePassView? view = null;

        Row top = window.content.AddRow(14, "Top").Taking(height: 44);
        top.alignment = new(0, .5f);
        Label season = top.transform.AddText(TextStyles.Heading, "guild/ID_SEASON", name: "Season");
        top.transform.AddIcon("hourglass", "/small");
        top.transform.AddText(TextStyles.Quiet, "guild/ID_SEASON_ENDS_IN");
        Label time = top.transform.AddText(TextStyles.RowTitle, name: "Time");
        top.transform.AddPlace("Space").sceneObject.Add(new LayoutItem { share = 1 });
        BattlePassStageProgressView progress = AddProgress(top.transform);

        Row middle = window.content.AddRow(8, "Middle").Taking(height: 2 * CardHigh + Rail);
        RectTransform aside = middle.transform.AddPlace("Rows", Aside, 2 * CardHigh + Rail);
        aside.sceneObject.Add(new LayoutItem { width = Aside, height = 2 * CardHigh + Rail });
        Label first = aside.AddText(TextStyles.RowTitle, "guild/ID_ORDINARY_ROW", new(.5f), wraps: true),
            seconds = aside.AddText(TextStyles.RowTitle, "guild/ID_GUILD_ROW", new(.5f), wraps: true);
        first.rectangle.Pin(new(.5f, 1), Vector2.Zero, new(Aside, CardHigh));
        seconds.rectangle.Pin(new(.5f, 0), new(0, 56), new(Aside, CardHigh - 56));
        Button join = aside.AddButton(ButtonKind.Price, "guild/ID_JOIN", () => view!.BuyGuildPass(), "Join");
        join.Get<Row>().mostSize = new(Aside, KitButtons.Height);
        join.sceneObject.rectangle.Pin(new(.5f, 0), new(0, 4), new(Aside, KitButtons.Height));

        CustomScrollRect strip = middle.transform.AddStrip(0, "Stages").Taking(height: 2 * CardHigh + Rail, share: 1);
        RectTransform rail = strip.content.AddPassPicture("rail", 16, 20).Free().rectangle;
        (rail.anchorMin, rail.anchorMax, rail.pivot) = (Vector2.Zero, new(1, 0), new(.5f, 0));
        (rail.offsetMin, rail.offsetMax) = (new(0, CardHigh + Rail - 22), new(0, CardHigh + Rail - 2));
        view = window.top.Add(
            new BattlePassView
            {
                bornVisible = false,
                openSound = "open_pass",
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                seasonNumber = season.Get<LocalizedText>(),
                timeTillSeasonEnd = time.sceneObject.Add(new TextTimerView()),
                stageProgressView = progress,
                buyGuildPassButton = join.sceneObject,
                strip = strip,
                itemTemplate = AddStage,
            }
        );
        window.AddClose(view.Close);
        return window.top;
    }

    private static BattlePassStageProgressView AddProgress(Transform top)
    {
        Row place = top.AddRow(8, "Progress").Taking(height: 46);
        place.alignment = new(1, .5f);
        Column defeated = place.transform.AddColumn(2, "Defeated").Taking(width: 230, height: 44);
        defeated.alignment = new(.5f);
        defeated.transform.AddText(TextStyles.Quiet, "guild/ID_DEFEATED", new(.5f));
        Bar bar = defeated.transform.AddBar("accept").Taking(width: 230, height: 20);
        Image tag = place.transform.AddPassPicture("tag/closed", TagWide, TagHigh).Taking(width: TagWide, height: TagHigh);
        return place.sceneObject.Add(
            new BattlePassStageProgressView
            {
                filling = bar.filling,
                progressLabel = bar.AddBarText(),
                nextStageNo = AddNumber(tag.transform),
            }
        );
    }

    private static BattlePassStageItem AddStage(Transform strip)
    {
        BattlePassStageItem? item = null;
        RectTransform place = strip.AddPlace("Stage", StageWide, 2 * CardHigh + Rail);
        BattlePassRewardStateView ordinary = AddReward(place, 1, () => item!.Click(BattlePassRow.Ordinary), "Ordinary"),
            guild = AddReward(place, 0, () => item!.Click(BattlePassRow.Guild), "Guild");
        Image closed = place.AddPassPicture("tag/closed", TagWide, TagHigh),
            open = place.AddPassPicture("tag", TagWide, TagHigh);
        foreach (Image tag in (Image[])[closed, open])
            tag.rectangle.Pin(new(.5f, 0), new(0, CardHigh + 2), new(TagWide, TagHigh));
        item = place.sceneObject.Add(
            new BattlePassStageItem
            {
                stageNo = AddNumber(place, CardHigh + 2),
                openTag = open.sceneObject,
                closedTag = closed.sceneObject,
                ordinaryRewardView = ordinary,
                guildRewardView = guild,
            }
        );
        return item;
    }

    private static BattlePassRewardStateView AddReward(Transform stage, float edge, Action clicked, string name)
    {
        RewardCard card = stage.AddRewardCard(CardWide, CardHigh, IconSize, clicked, name);
        card.sceneObject.rectangle.Pin(new(.5f, edge), Vector2.Zero, new(CardWide, CardHigh));
        return card.sceneObject.Add(new BattlePassRewardStateView { card = card });
    }

    /// <param name="bottom">The height of the tag's lower edge, above which the number stands.</param>
    private static Label AddNumber(Transform place, float bottom = 0)
    {
        Label number = place.AddText(TextStyles.RowTitle, align: new(.5f), name: "Number");
        number.rectangle.Pin(new(.5f, 0), new(0, bottom + 4), new(48, 28));
        return number;
    }
}

internal static class PassPictures
{
    private const string Sheet = "Metagame/Sprites/UI/pass/";

    /// <summary>Adds one of the pass's own pictures.</summary>
    public static Image AddPassPicture(this Transform parent, string picture, float width, float height)
    {
        Image image = parent.AddPlace(picture, width, height).sceneObject.Add<Image>();
        image.Lend(Sheet + picture);
        return image;
    }
}
