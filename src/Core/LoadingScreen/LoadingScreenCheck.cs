/*
 * Reads the loading screen's configuration from the place that the locator names, and reports an
 * empty list, pictures outside the folders of the known sheets, and text keys that can't be found.
 * It goes on after a fault, so one run lists them all.
 */
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Pictures;

namespace Viruzurive.Core.LoadingScreen;

/// <summary>Checks that every picture and every text of the loading screen exists.</summary>
public sealed class LoadingScreenCheck : IContentCheck
{
    public void Run(ContentReport report)
    {
        string file = new ProgressIndicatorComponentsLocator().configLocation.path + ".json";
        if (report.Read<ProgressInfoParametersConfig>(file) is not { } config)
            return;
        // ProgressConfigLoader throws on an empty list, so the game would have no loading screen.
        if (config.infos.Length == 0)
            report.Fault(file, "infos", "is empty.");
        TextSheets texts = new(report.Content);
        for (int i = 0; i < config.infos.Length; i++)
        {
            ProgressInfoParameters info = config.infos[i];
            // The slash makes the folder name match as a whole: a sheet in A/B doesn't cover a
            // picture in A/BC.
            if (!PictureSheets.All.Any(sheet => info.spritePath.StartsWith(sheet.Folder + "/", StringComparison.Ordinal)))
                report.Fault(file, $"infos[{i}]", $"shows a picture that doesn't exist, {info.spritePath}.");
            foreach (string key in (string[])[info.headerLocalizedId, .. info.descriptionLocalizedId])
                if (texts.Find(key) is null)
                    report.Fault(file, $"infos[{i}]", $"has no text {key}.");
        }
        report.Count("loading pictures", config.infos.Length);
    }
}
