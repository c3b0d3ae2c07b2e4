namespace Motor;

/// <summary>Puts one model into the pose that a clip has at some time. What a clip doesn't move goes back to where it rests.</summary>
internal sealed class Poser
{
    readonly SceneObject root;
    readonly ClipSet set;
    readonly SceneObject?[] nodes;
    readonly NodeTrack.Marks[] marks, fadingMarks;
    readonly Dictionary<FieldTrack, (object Owner, TemplateMember? Member)?> fields = [];
    int shown = -1;

    /// <summary>A clone may be made in the middle of a movement, so its nodes rest where those of the original do.</summary>
    public Poser(SceneObject root, ClipSet set, Place[]? restOfOriginal)
    {
        this.root = root;
        this.set = set;
        nodes = new SceneObject?[set.NodeCount];
        Rest = new Place[nodes.Length];
        marks = new NodeTrack.Marks[nodes.Length];
        fadingMarks = new NodeTrack.Marks[nodes.Length];
        for (var i = 0; i < nodes.Length; i++)
        {
            nodes[i] = set.Node(i) == "" ? root : root.Find(set.Node(i));
            if (nodes[i] is { } node)
                Rest[i] = restOfOriginal == null || node == root ? Place.Of(node) : restOfOriginal[i];
        }
    }

    /// <summary>Where each node is when no clip moves it.</summary>
    public Place[] Rest { get; }

    public void Show(int clip, float time)
    {
        var tracks = set.TracksOf(clip);
        for (var i = 0; i < nodes.Length; i++)
        {
            if (tracks[i] == null && shown == clip)
                continue;

            var place = Rest[i];
            tracks[i]?.Apply(time, ref place, ref marks[i]);
            Put(i, place);
        }

        ShowFields(clip, time);
        shown = clip;
    }

    /// <summary>Shows a pose between those of two clips.</summary>
    public void Mix(int from, float fromTime, int to, float toTime, float share)
    {
        var (leaving, coming) = (set.TracksOf(from), set.TracksOf(to));
        for (var i = 0; i < nodes.Length; i++)
        {
            var (a, b) = (Rest[i], Rest[i]);
            leaving[i]?.Apply(fromTime, ref a, ref fadingMarks[i]);
            coming[i]?.Apply(toTime, ref b, ref marks[i]);
            Put(i, Place.Mix(a, b, share));
        }

        ShowFields(to, toTime);
        shown = -1;
    }

    void Put(int index, in Place place)
    {
        if (nodes[index] is not { } node)
            return;

        var moves = set.MovesOf(index);
        if ((moves & Moves.At) != 0)
            place.PutAt(node);
        if ((moves & Moves.Turn) != 0)
            node.LocalRotation = place.Turn;
        if ((moves & Moves.Scale) != 0)
            node.LocalScale = place.Scale;
    }

    void ShowFields(int clip, float time)
    {
        foreach (var track in set.Clips[clip].Fields)
        {
            if (!fields.TryGetValue(track, out var bound))
                fields[track] = bound = track.Bind(root);
            if (bound is { } field)
                track.Apply(time, field.Owner, field.Member);
        }
    }
}
