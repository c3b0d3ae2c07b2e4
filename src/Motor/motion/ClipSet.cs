namespace Motor;

/// <summary>The clips that one kind of model can play, with the nodes they move. All its clones share it.</summary>
internal sealed class ClipSet
{
    readonly List<Clip> clips = [];
    readonly List<string> nodes = [];
    readonly List<Moves> moves = [];
    readonly List<NodeTrack?[]> tracks = [];         // for each clip the track of each node

    public IReadOnlyList<Clip> Clips => clips;
    public int NodeCount => nodes.Count;

    public void Add(Clip clip)
    {
        clips.Add(clip);
        foreach (var track in clip.Nodes)
        {
            var node = nodes.IndexOf(track.Node);
            if (node < 0)
            {
                node = nodes.Count;
                nodes.Add(track.Node);
                moves.Add(Moves.None);
            }

            moves[node] |= track.Moves;
        }

        tracks.Clear();
    }

    public int IndexOf(string clip)
    {
        for (var i = 0; i < clips.Count; i++)
        {
            if (clips[i].Name == clip)
                return i;
        }

        return -1;
    }

    public string Node(int node) => nodes[node];

    public Moves MovesOf(int node) => moves[node];

    public NodeTrack?[] TracksOf(int clip)
    {
        if (tracks.Count == 0)
            tracks.AddRange(clips.Select(each => nodes.Select(node => each.Nodes.Find(track => track.Node == node)).ToArray()));
        return tracks[clip];
    }
}
