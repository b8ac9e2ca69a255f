public enum RspState { RspSucc, RspFail, Waiting, Error, NoStart }

/// <summary>The ways in which the game talks to its server.</summary>
public enum CommunicationMode { RTRequest, ANRequest, Notice }
