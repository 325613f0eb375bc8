/*
 * Reads the configurations with the game's own loaders, but straight from the content folder and
 * without waiting for frames. Run gathers the sources and passes each to Load, which hands the
 * records read to one shared IdWalk and looks up their text keys in one shared TextSheets. Run
 * then adds the records that have no loader here and the ids that come from code or file names.
 * Only after that does it let the walk tell its findings. The keys and mentions stay readable once
 * Run has ended.
 */
using Viruzurive.Art.Arenas;
using Viruzurive.Art.Events;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.BattleScene.Speech;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Core.LoadingScreen;
using Viruzurive.Metagame.Events;
using Viruzurive.PlayerView.Chests.Waiting;
using Viruzurive.PlayerView.Shop.Coins;
using Viruzurive.PlayerView.Shop.Discounts;

namespace Viruzurive.Game.Start.Configs;

/// <summary>
/// Loads every registered configuration as the game does. It then checks that each id in the records leads somewhere, and that each text
/// named by a loader exists.
/// </summary>
public sealed class ConfigurationsCheck : IContentCheck
{
    private const string Maps = "Configs/Maps";

    /// <summary>What has been read, by its file, with the keys of its texts.</summary>
    public Dictionary<string, string[]> textKeys { get; } = [];
    /// <summary>
    /// Empty until Run has finished, as it is filled by its last step.
    /// </summary>
    public IReadOnlyList<IdWalk.Mention> mentions { get; private set; } = [];

    public void Run(ContentReport report)
    {
        IdWalk ids = new(report);
        TextSheets texts = new(report.Content);
        foreach (ConfigSource source in Sources(report.Content))
            Load(source, report, ids, texts);
        // Battles read these files without a loader.
        AddRecords<HeroPropertiesConfig>("Configs/Heroes.json");
        AddRecords<SpellsConfig>("Configs/SpellsConfig.json");
        AddRecords<ScenarioSpeechConfig>("Configs/ScenarioSpeech.json");
        ids.AddList<Kind.Map>(
            Directory.EnumerateFiles(report.Content.PathOf(Maps), "*.json").Select(map => Path.GetFileNameWithoutExtension(map))
        );
        ids.AddList<Kind.Announcement>([
            OwnChestsAnnouncement.ANNOUNCEMENT_ID,
            GameEventsAnnouncement.ANNOUNCEMENT_ID,
            CoinsPacksDiscountAnnouncement.Id,
            ChestsDiscountAnnouncement.ANNOUNCEMENT_ID,
        ]);
        // The part after the last underscore is cut off: "a_b_c" gives "a_b". A name without an
        // underscore would throw here.
        ids.AddList<Kind.Scene>(new ArenaScenes().All.Select(static picture => picture.Name[..picture.Name.LastIndexOf('_')]));
        // Here the part up to the first underscore is cut off: "a_b_c" gives "b_c". Without an
        // underscore the index is -1, and the whole name is kept.
        ids.AddList<Kind.Backdrop>(EventPictures.Places.Select(static picture => picture.Name[(picture.Name.IndexOf('_') + 1)..]));
        ids.AddList<Kind.Emblem>(EventPictures.Things.Select(static picture => picture.Name));
        ids.AddList<Kind.Find>(EventPictures.Objects.Select(static picture => picture.Name));
        // Has to follow the adds above, since a record read early may name an id that is added
        // late.
        ids.Tell();
        mentions = [.. ids.mentions];

        void AddRecords<T>(string file)
            where T : class
        {
            if (report.Read<T>(file) is { } records)
                ids.Add(file, records);
        }
    }

    /// <summary>All configurations that have a loader, each once; those of the campaign's maps for every map.</summary>
    private static IEnumerable<ConfigSource> Sources(ContentFolder content)
    {
        GameConfigsLocator configs = new();
        List<ConfigSource> all = [new(typeof(ProgressConfigLoader), new ProgressIndicatorComponentsLocator().configLocation)];
        // Map 1 is listed even without a folder; after it, counting ends at the first number that
        // has none. With folders for 1, 2 and 4, map 4 isn't reached, so maps must be numbered
        // without gaps.
        for (
            int map = 1;
            map == 1 || Directory.Exists(content.PathOf(Path.GetDirectoryName(string.Format(configs.provincesConfigLocation.path, map))!));
            map++
        )
            all.AddRange(CommonConfigsLoadingOperation.ListFor(map, configs));
        all.AddRange(BattleConfigsLoadingOperation.ListFor(loadTutorial: true, configs));
        // The list for each map repeats the sources that don't depend on the map. The same path
        // with another loader counts as a different source and stays.
        return all.DistinctBy(source => (source.loader, source.location.path));
    }

    private void Load(ConfigSource source, ContentReport report, IdWalk ids, TextSheets texts)
    {
        string file = source.location.path + ".json";
        Assets assets = new(report);
        // Takes the same three arguments as in ConfigsLoadingOperation, but with no remote loader.
        IConfigLoader loader = (IConfigLoader)Activator.CreateInstance(source.loader, source.location.path, assets, null)!;
        loader.Load(
            (config, error) =>
            {
                // An error is passed on only if no asset was missing. The text up to the first ":
                // " is dropped: "A: b: c" becomes "b: c", and an error without that mark stays
                // whole.
                if (config is null && assets.missing == 0)
                    report.Fault(file, "", error!.Split(": ", 2)[^1]);
            }
        );
        // Works only because Assets answers within the Load call above, so the list is already
        // filled. One loader may have read several files.
        foreach ((string read, object asset) in assets.loaded)
        {
            string[] keys = loader is ITextKeysLister lister ? [.. lister.ListTextKeysOf(asset).Distinct()] : [];
            // The inner assignment stores the keys and passes the same array on. A file read again
            // replaces its earlier entry.
            ids.Add(read, asset, textKeys[read] = keys);
            report.Count("keys of configurations", keys.Length);
            foreach (string key in keys)
                if (string.IsNullOrEmpty(texts.Find(key)))
                    report.Fault(read, key, "has no text.");
        }
    }

    /// <summary>Gives the loaders their files at once from the content folder, and remembers what it has read.</summary>
    private sealed class Assets(ContentReport report) : IAssetsProvider
    {
        public readonly List<(string, object)> loaded = [];
        public int missing { get; private set; }

        public IAsyncOperation LoadAsset<T>(string path, Action<IAsset<T>> loadedCallback)
            where T : class
        {
            string file = path + (typeof(T) == typeof(byte[]) ? ".bytes" : ".json");
            T? record = typeof(T) == typeof(byte[]) ? ReadBytes(file) as T : report.Read<T>(file);
            if (record is null)
                missing++;
            else if (record is not byte[])
                loaded.Add((file, record));
            // Called even when the record is null, so that the loader gets an answer and can
            // report its error.
            loadedCallback(new Asset<T>(record, path, new Keeper()));
            return new Answered();
        }

        private byte[]? ReadBytes(string file)
        {
            if (report.Content.Exists(file))
                return File.ReadAllBytes(report.Content.PathOf(file));
            report.Fault(file, "", "is missing.");
            return null;
        }

        public IAsset<T>[]? LoadAllAssets<T>(string path)
            where T : class => null;

        private sealed class Keeper : IAssetsUnloader
        {
            /// <summary>
            /// Does nothing, because the records are still needed after the loader is done with
            /// them.
            /// </summary>
            public void UnloadAsset<T>(T obj)
                where T : class { }
        }

        private sealed class Answered : IAsyncOperation
        {
            public bool done => true;
            public float progress => 1;
        }
    }
}
