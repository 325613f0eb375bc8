/*
 * Builds the statistics window: the town's level and name on top, and below them a scrolling list
 * made from StatisticsRows.All. Each counter becomes a card with an icon, a title and a label for
 * the value. The labels stay without numbers here; the view gets each row paired with its item, so
 * that it can match a value to its label.
 */
namespace Viruzurive.PlayerView.Statistics;

internal sealed class StatisticsViewTemplate : ViewTemplate<UserStatisticsView>
{
    private const float Width = 880,
        Height = 640,
        LineHeight = 58,
        Gap = 6,
        ListEdges = 36;

    public override string path => "Metagame/UI/Widgets/StatisticsView";

    protected override SceneObject Build(Transform? parent)
    {
        KitWindow window = new("StatisticsView", parent, Width, Height);
        window.AddTitle("statistics/title");
        Row town = window.content.AddRow(14, "Town");
        town.Taking(height: 46);
        StatisticsParamItem level = AddLevel(town.transform);
        Label name = town.transform.AddText(TextStyles.Heading, "default/ID_DEFAULT_CITY_NAME", name: "Name");
        CustomScrollRect list = window.content.AddList(Gap).Taking(share: 1);
        // Collects the pairs of all groups in one flat list, as the view needs no headings or
        // lines.
        List<(StatisticsRow, StatisticsParamItem)> rows = [];
        foreach ((string title, StatisticsRow[][] lines) in StatisticsRows.All)
        {
            list.content.AddText(TextStyles.Label, "statistics/" + title, name: title).Taking(height: 28);
            foreach (StatisticsRow[] line in lines)
            {
                // What is left after the window's edges, the list's edges and the gaps is shared
                // evenly. Five cards have four gaps, so they share 880 - 36 - 24 = 820 less the
                // two window edges. Six cards share 814 less the same.
                float width = (Width - 2 * KitWindow.Edge - ListEdges - (line.Length - 1) * Gap) / line.Length;
                Row place = list.content.AddRow(Gap, "Line");
                place.alignment = new(0, .5f);
                place.Taking(height: LineHeight);
                rows.AddRange(line.Select(row => (row, AddItem(place.transform, row, width))));
            }
        }
        // The name and the level are wrapped in the same kind of item as the counters.
        UserStatisticsView view = window.top.Add(
            new UserStatisticsView
            {
                bornVisible = false,
                fadeBackground = true,
                closeOnBackground = true,
                animatedPart = window.animatedPart,
                cityNameField = name.sceneObject.Add(new StatisticsParamItem { valueField = name }),
                cityLevelField = level,
                rows = rows,
            }
        );
        window.AddClose(view.Close);
        return window.top;
    }

    private static StatisticsParamItem AddLevel(Transform town)
    {
        Image shield = town.AddPicture("mark/level/big", name: "Level");
        Label number = shield.transform.AddText(TextStyles.OnLevel with { Size = 28 }, align: new(.5f));
        number.rectangle.Stretch(4, 8, 4, 4);
        return shield.sceneObject.Add(new StatisticsParamItem { valueField = number });
    }

    private static StatisticsParamItem AddItem(Transform line, StatisticsRow row, float width)
    {
        Image card = line.AddPicture("list/row", width, LineHeight, row.Name);
        card.transform.AddIcon(row.Icon).rectangle.Pin(new(0, .5f), new(10, 0), new(34));
        Label value = card.transform.AddText(TextStyles.RowTitle with { Size = 20 }, name: "Value"),
            title = card.transform.AddText(TextStyles.Quiet, "statistics/" + row.Name);
        // The 54 on the left clears the icon, which ends at 10 + 34 = 44. Of the card's height of
        // 58 the value gets 58 - 24 - 6 = 28 and the title 58 - 7 - 32 = 19, so a change of
        // LineHeight has to be carried over to these numbers.
        value.rectangle.Stretch(54, 24, 6, 6);
        title.rectangle.Stretch(54, 7, 6, 32);
        return card.sceneObject.Add(new StatisticsParamItem { valueField = value });
    }
}
