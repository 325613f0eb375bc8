/*
 * Fills the list of top players with eleven invented towns in Latin and Cyrillic letters.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.PlayerView.Profile.Records;

namespace Viruzurive.Gallery.Pages.Windows;

public sealed class RecordsPage : WindowPage
{
    public override string name => "records";

    protected override void Open(Stage stage, Transform canvas)
    {
        // csharpier-ignore
        string[] cities =
        [
            "Stonehaven", "Каменный Приют", "Port Merrow", "Высокий Брод", "Elderfield", "Ashford",
            "Новый Лад", "Thornwick", "Larkspur", "Дальний Кряж", "Rivermoot",
        ];
        ITopPlayersListView view = Make<ITopPlayersListView>(stage, "Metagame/UI/Widgets/TopPlayersListView", canvas);
        // The first ten rows take places 1 to 10; the last gets 4127 and is the only one flagged.
        // The third value falls by 9 a row, from 120 to 30.
        view.FillWith(
            [.. cities.Select((city, i) => new TopPlayersListParser.PlayerRecordInfo(i < 10 ? i + 1 : 4127, city, 120 - 9 * i, i == 10))],
            "default/ID_TOWER_TITLE"
        );
        view.Open();
    }
}
