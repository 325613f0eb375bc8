namespace Viruzurive.Game.Tools;

/// <summary>Turns a long list of names with underscores into menu paths, so that it can be shown as a menu with submenus.</summary>
public sealed class ContextNameHelper : ObjectUnderProfiler
{
    /// <summary>The least number of entries for which a submenu is made.</summary>
    private const int SmallestSubmenu = 3;

    public string[] names { get; private set; } = [];

    public void DoWork(IEnumerable<string> listSrc)
    {
        Node root = new("", null);
        foreach (string name in listSrc)
            Grow(root, name);
        List<Node> ends = [.. root.Ends()];
        foreach (Node end in ends)
            Flatten(end, root);
        Join(root, root);
        names = [.. ends.Select(end => end.Path)];
    }

    private static void Grow(Node root, string name)
    {
        Node at = root;
        string[] parts = name.ToUpperInvariant().Split('_');
        for (int i = 0; i < parts.Length; i++)
        {
            Node? next = at.children.Find(child => child.key == parts[i]);
            if (next is null)
            {
                next = new(parts[i], at) { endValue = i == parts.Length - 1 ? name : null };
                at.children.Add(next);
            }
            at = next;
        }
    }

    /// <summary>Folds chains without branches into longer keys, and leaves of the first level's groups into the root.</summary>
    private static void Flatten(Node end, Node root)
    {
        for (Node at = end; at != root; at = at.parent!)
        {
            while (at.parent is { endValue: null, children.Count: 1 } single && single != root)
            {
                at.MoveTo(single.parent!, $"{single.key}_{at.key}");
                single.parent!.children.Remove(single);
            }
            if (at.children.Count > 0 || at.parent is not { endValue: null } group || group.parent != root)
                continue;
            at.MoveTo(root, $"{group.key}_{at.key}");
            return;
        }
    }

    private static void Join(Node node, Node root)
    {
        foreach (Node child in node.children.ToArray())
        {
            node.children.Remove(child);
            if (child.endValue is not null || (node != root && child.children.Count >= SmallestSubmenu))
                node.children.Add(child);
            else
                foreach (Node grandchild in child.children.ToArray())
                    grandchild.MoveTo(node, $"{child.key}_{grandchild.key}");
        }
        foreach (Node child in node.children)
            Join(child, root);
    }

    private sealed class Node(string key, Node? parent)
    {
        public Node? parent { get; private set; } = parent;
        public string key { get; private set; } = key;

        /// <summary>The whole name that ends at this node of the tree; null where none ends.</summary>
        public string? endValue { get; init; }
        public List<Node> children { get; } = [];

        public string Path => parent is { parent: not null } ? $"{parent.Path}/{key}" : key;

        public IEnumerable<Node> Ends() =>
            children.SelectMany(child => child.endValue is null ? child.Ends() : child.Ends().Prepend(child));

        public void MoveTo(Node newParent, string newKey)
        {
            parent?.children.Remove(this);
            newParent.children.Add(this);
            (parent, key) = (newParent, newKey);
        }
    }
}
