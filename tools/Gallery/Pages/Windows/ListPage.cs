/*
 * Builds a window of quests from the interface kit in code, without a prefab. Open lays out the
 * counters, the window, its scrolling list and the tabs, and AddQuest turns each entry of the
 * fixed table into a row. The tabs and counters have empty click handlers, so nothing but the
 * close button changes what is shown.
 */
using Viruzurive.Engine.Stages;

namespace Viruzurive.Gallery.Pages.Windows;

/// <summary>A list that scrolls, with tabs, counters and bars.</summary>
public sealed class ListPage : WindowPage
{
    /// <summary>
    /// The order matters: a quest's index also sets its texts and the size of its reward. Entries
    /// whose Done equals Goal get a button, the others a bar.
    /// </summary>
    private static readonly (string Icon, int Done, int Goal, string Reward)[] quests =
    [
        ("armor", 3, 3, "gold"),
        ("fire", 40, 40, "key"),
        ("bell", 1, 1, "silver"),
        ("water", 42, 60, "gold"),
        ("letter", 0, 1, "key"),
        ("weapon", 1, 2, "wood"),
        ("hero", 1, 2, "ore"),
        ("health", 2, 3, "gold"),
        ("map", 3, 4, "silver"),
    ];

    public override string name => "list";

    protected override void Open(Stage stage, Transform canvas)
    {
        AddCounters(canvas);
        KitWindow window = new("List", canvas, 800, 540);
        window.AddTitle("samples/ID_QUESTS");
        window.AddClose(window.top.DestroyNow);
        // The wide top margin keeps the list below the tabs, which are pinned there separately.
        window.column.margins = window.column.margins with { Top = 104, Bottom = 50 };
        window.column.gap = 8;
        CustomScrollRect list = window.content.AddList().Taking(share: 1);
        for (int i = 0; i < quests.Length; i++)
            AddQuest(list.content, i);
        window.content.AddText(TextStyles.Quiet, "samples/ID_QUESTS_SUMMARY", new(.5f)).Taking(height: 22);

        Row tabs = window.content.AddRow(4, "Tabs").Free();
        tabs.rectangle.Pin(new(0, 1), new(54, -64), new(600, 42));
        tabs.alignment = new(0, 0);
        // Both tabs share this group, which ties their toggles together.
        ToggleGroup group = new();
        tabs.transform.AddTab("samples/ID_DAILY", group, () => { }, isOpen: true);
        tabs.transform.AddTab("samples/ID_STORY", group, () => { }).transform.AddBadge().text = "2";
    }

    private static void AddQuest(Transform list, int index)
    {
        (string icon, int done, int goal, string reward) = quests[index];
        Row row = list.AddListRow(name: icon);
        Image well = row.transform.AddPicture("list/icon well/big", 52, 52);
        well.transform.AddIcon(icon).rectangle.Pin(new(.5f), Vector2.Zero, new(34));
        Column texts = row.transform.AddColumn(0).Taking(share: 1);
        // Three sets of texts serve all rows in turn: indexes 0, 1, 2 give 1, 2, 3, and index 3
        // gives 1 again.
        texts.transform.AddText(TextStyles.RowTitle, $"samples/ID_QUEST_{index % 3 + 1}");
        texts.transform.AddText(TextStyles.Quiet, $"samples/ID_QUEST_{index % 3 + 1}_TEXT");
        // The amount grows by 50 a row, so index 0 offers 50 and index 8 offers 450.
        row.transform.AddText(TextStyles.Label).Taking(width: 84).text = $"<sprite name=\"{reward}\">{(index + 1) * 50}";
        // Only an exact match counts as finished; such a row ends here and gets no bar.
        if (done == goal)
        {
            row.Get<Image>().sprite = row.world.Picture("list/row/ready");
            row.transform.AddButton(ButtonKind.Main, "samples/ID_TAKE").Taking(width: 124);
            return;
        }
        Bar bar = row.transform.AddBar("accept");
        bar.sceneObject.rectangle.sizeDelta = new(124, 20);
        // Without the cast the division would be between integers and give 0 for each unfinished
        // quest. With it, 42 of 60 gives 0.7.
        bar.share = done / (float)goal;
        bar.AddBarText().text = $"{done} / {goal}";
    }

    private static void AddCounters(Transform canvas)
    {
        Row counters = canvas.AddRow(14, "Counters");
        counters.rectangle.Pin(new(1, 1), new(-14, -14), new(600, 36));
        counters.alignment = new(1, .5f);
        counters.transform.AddMoney("gold", () => { }).text = "86 250";
        counters.transform.AddMoney("silver", () => { }).text = "1 340";
        counters.transform.AddMoney("key").text = "18";
    }
}
