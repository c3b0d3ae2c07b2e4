namespace Motor;

public interface IMicrophone
{
    /// <summary>False: there is none.</summary>
    bool Open();

    /// <summary>Takes what was heard since the last time, one channel at <see cref="Recorder.Rate"/>; gives the number of samples.</summary>
    int Read(Span<short> samples);

    void Close();
}
