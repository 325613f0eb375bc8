/*
 * Builds the obelisk window in code: the title, two tabs, a list of achievements, a list of news,
 * and the ObeliskView that drives them. Build makes the frame and the two fixed rows for the
 * upgrade and the film, while AddDeed and AddNews go to the view as factories that it calls for
 * each new entry. A factory makes a row's controls first, then the item component that holds them,
 * and connects the click last, because the handler is a method of that component.
 */
using Viruzurive.Core.Windows.Elements;

namespace Viruzurive.Metagame.City.Obelisk;

internal sealed class ObeliskTemplate : ViewTemplate<ObeliskView>
{
    private const float Width = 860,
        Height = 620,
        RowHeight = 92,
        RewardWidth = 226,
        PictureSize = 64;
    /// <summary>
    /// Each row gets this many star icons when it is built, before its achievement is known. An
    /// achievement with more stages than this would find no icon for the rest.
    /// </summary>
    private const int MostStages = 5;

    public override string path => "Metagame/UI/Widgets/ObeliskWidget";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("ObeliskWidget", parent, Width, mostHeight: Height);
        window.AddTitle("city/ID_OBELISK_1");
        window.column.margins = window.column.margins with { Top = 104 };
        // The tab and upgrade callbacks capture this variable, not its value, since the view can
        // only be made once its parts exist. They work after the assignment further down; one that
        // ran earlier would fail on null.
        ObeliskView? view = null;
        CustomScrollRect deeds = window.content.AddList(6, "Achievements").Fitting(),
            news = window.content.AddList(6, "News").Fitting();
        // Goes with isOpen: true on the achievements tab below. Change both together, or the tab
        // marked open and the list on show would differ at the start.
        news.sceneObject.active = false;
        Row tabs = window.content.AddRow(2, "Tabs").Free();
        // Begins 50 from the left and is 860 - 100 = 760 wide, which leaves another 50 of the
        // window's width on the right.
        tabs.rectangle.Pin(new(0, 1), new(50, -64), new(Width - 100, 42));
        tabs.alignment = new(0, 0);
        ToggleGroup group = new();
        tabs.transform.AddTab("default/ID_OBELISK_DEEDS", group, () => view!.OnAchievementsButtonClicked(), isOpen: true);
        Toggle newsTab = tabs.transform.AddTab("default/ID_OBELISK_NEWS", group, () => view!.OnNewsButtonClicked());
        Label unread = newsTab.transform.AddBadge("Unread", quiet: true);

        // These two rows must be added before the view exists: it puts its achievements into the
        // same container, so they follow below. ObeliskView counts on this order when it scrolls
        // to the very top for index 0.
        Row higher = deeds.content.AddListRow(name: "Upgrade"),
            film = deeds.content.AddListRow(name: "Film");
        higher.transform.AddIcon("level up");
        higher.transform.AddText(TextStyles.RowTitle, "default/ID_OBELISK_UPGRADE", wraps: true).Taking(share: 1);
        higher.transform.AddButton(ButtonKind.Second, "default/ID_OBELISK_RAISE", () => view!.OnUpgradeButtonClicked());
        film.transform.AddIcon("advert");
        Label gift = film.transform.AddText(TextStyles.RowTitle, wraps: true).Taking(share: 1);
        // The component sits on the film's own row and exists before the button, so its handler
        // can be passed directly, without the detour through a captured variable.
        AdAchievementItem ad = film.sceneObject.Add(new AdAchievementItem { rewardLabel = gift });
        film.transform.AddButton(ButtonKind.Second, "ui/ID_WATCH_FILM", ad.OnWatchButtonClicked);

        // The view takes its parts through required init members, so everything above has to be
        // built by now. The list of achievements serves three of them: its scene object is the
        // tab, the list itself does the scrolling, and its content is the parent of new rows. The
        // unread marker goes on the parent of the badge's label, not on the label.
        view = window.top.Add(
            new ObeliskView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                achievementsTab = deeds.sceneObject,
                newsTab = news.sceneObject,
                adAchievementItem = ad,
                achievementsScrollRect = deeds,
                achievementsContainer = deeds.content,
                newsContainer = news.content,
                achievementItemPrefab = AddDeed,
                newItemPrefab = AddNews,
                upgradeBuildingItem = higher.sceneObject,
                unreadNewsMarker = unread.transform.parent!.sceneObject.Add(new EventMarker { eventsAmount = unread }),
            }
        );
        window.AddClose(view.Close);
        return window.top;
    }

    /// <summary>
    /// Makes one empty row and returns its AchievementItem, looked up on the scene object that the
    /// inner function gives back. No achievement is known here; the view names the row and fills it
    /// afterwards.
    /// </summary>
    private static AchievementItem AddDeed(Transform list) =>
        Assembly
            .Run(() =>
            {
                Row row = list.AddListRow(RowHeight, "Deed");
                Column about = row.transform.AddColumn(6, "About").Taking(share: 1);
                about.alignment = new(0, .5f);
                Label task = about.transform.AddText(TextStyles.Body, wraps: true);
                Row state = about.transform.AddRow(10, "State");
                state.rectangle.sizeDelta = new(100, 22);
                state.alignment = new(0, .5f);
                AchievementStageIcon[] stages = [.. Enumerable.Range(0, MostStages).Select(_ => AddStage(state.transform))];
                RectTransform place = state.transform.AddPlace("Progress", 200, 20);
                place.sceneObject.Add(new LayoutItem { share = 1, height = 20 });
                // Both bars and the label are stretched over the same place, so they overlap
                // entirely. The item gets the first bar as yellowStrip and the second as
                // greenStrip.
                Bar running = place.AddBar("moves"),
                    done = place.AddBar("good");
                running.sceneObject.rectangle.Stretch();
                done.sceneObject.rectangle.Stretch();
                Label progress = place.AddText(TextStyles.OnBar, align: new(.5f));
                progress.rectangle.Stretch();

                RectTransform gain = row.transform.AddPlace("Gain", RewardWidth, 52);
                // The size stands twice, on the place and in its LayoutItem; keep the two equal
                // when changing it.
                gain.sceneObject.Add(new LayoutItem { width = RewardWidth, height = 52 });
                Button take = gain.AddButton(ButtonKind.Price, name: "Take");
                // The reward's text is laid over the button as its neighbour in "Gain", not put
                // inside it, so the button's own Row is switched off. A button made without a Row
                // would fail on this line.
                take.sceneObject.Find<Row>()!.enabled = false;
                take.sceneObject.rectangle.Stretch(0, 2, 0, 2);
                Label reward = gain.AddText(TextStyles.Label, align: new(.5f), wraps: true),
                    achieved = gain.AddText(TextStyles.Quiet, "default/ID_OBELISK_DONE", new(.5f), wraps: true);
                reward.rectangle.Stretch(10, 6, 10, 4);
                achieved.rectangle.Stretch();
                AchievementItem item = row.sceneObject.Add(
                    new AchievementItem
                    {
                        taskLabel = task,
                        rewardLabel = reward,
                        rewardButton = take.sceneObject,
                        achievedLabel = achieved.sceneObject,
                        stagesPanel = state.sceneObject.Add(new AchievementStagesPanel { stageIcons = stages }),
                        progressBar = place.sceneObject.Add(
                            new AchievementProgressBar
                            {
                                progressLabel = progress,
                                yellowStrip = running,
                                greenStrip = done,
                            }
                        ),
                    }
                );
                // Set last, since the handler belongs to the item, and the item needed the
                // button's scene object to be made.
                take.clicked = item.OnRewardButtonClicked;
                return row.sceneObject;
            })
            .Get<AchievementItem>();

    /// <summary>
    /// The full star is a child of the empty one and stretched to its size. Showing or hiding
    /// completedImage is thus enough to mark a stage, with the empty star staying beneath it.
    /// </summary>
    private static AchievementStageIcon AddStage(Transform row)
    {
        Image empty = row.AddPicture("mark/star/off", name: "Stage");
        Image full = empty.transform.AddPicture("mark/star", name: "Completed");
        full.rectangle.Stretch();
        return empty.sceneObject.Add(new AchievementStageIcon { completedImage = full.sceneObject });
    }

    /// <summary>
    /// Works like AddDeed, but here the button is added to the row's own scene object, so the whole
    /// row opens the news item and not a separate control in it.
    /// </summary>
    private static NewItem AddNews(Transform list) =>
        Assembly
            .Run(() =>
            {
                Row row = list.AddListRow(RowHeight, "News");
                Image icon = row
                    .transform.AddPlace("Picture", PictureSize, PictureSize)
                    .sceneObject.Add<Image>()
                    .Taking(PictureSize, PictureSize);
                Column about = row.transform.AddColumn(4, "About").Taking(share: 1);
                about.alignment = new(0, .5f);
                Label title = about.transform.AddText(TextStyles.RowTitle),
                    text = about.transform.AddText(TextStyles.Body with { Size = 15 }, wraps: true);
                // The badge hangs on the picture, and its parent, not the label alone, becomes
                // unreadMarker, so that switching it off takes the badge's background away too.
                // The text stays "!", as a single item is either unread or not and has no number
                // to show.
                Label unread = icon.transform.AddBadge("Unread", quiet: true);
                unread.text = "!";
                Button open = row.sceneObject.AddClicking(new Button());
                NewItem item = row.sceneObject.Add(
                    new NewItem
                    {
                        icon = icon,
                        title = title,
                        description = text,
                        unreadMarker = unread.transform.parent!.sceneObject,
                    }
                );
                open.clicked = item.OnOpenButtonClicked;
                return row.sceneObject;
            })
            .Get<NewItem>();
}
